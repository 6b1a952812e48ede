using Newtonsoft.Json;

namespace Tests.Maths;

public sealed class VectorTest
{
    [Fact]
    public void Angles_grow_from_X_towards_Y_and_know_their_axis()
    {
        Assert.Equal(90, Vector2.UnitX.SignedAngleTo(Vector2.UnitY), 1e-4f);
        Assert.Equal(-45, new Vector3(0, 3, 0).SignedAngleTo(new Vector3(1, 1, 0), Vector3.UnitZ), 1e-4f);
        Assert.Equal(45, new Vector3(0, 3, 0).SignedAngleTo(new Vector3(1, 1, 0), -Vector3.UnitZ), 1e-4f);
        Assert.Equal(0, Vector3.UnitX.AngleTo(default));
        Assert.True(Vector2.UnitX.Turned(90).WithZ(0).IsNear(Vector3.UnitY));
        Assert.True(Vector3.Transform(Vector3.UnitX, Angles.About(Vector3.UnitZ, 90)).IsNear(Vector3.UnitY));
    }

    [Fact]
    public void Zero_stays_zero()
    {
        Assert.Equal(default, default(Vector3).Normalized);
    }

    [Theory]
    [InlineData(0, 4, 0.5f, 2.1213f, 2.1213f)] // a quarter turn, from length 2 to 4
    [InlineData(4, 0, 0.5f, 3, 0)] // the same direction
    [InlineData(0, 4, 7, 0, 4)] // never beyond the end
    public void Slerp_turns_the_direction_and_stretches_the_length(float toX, float toY, float part, float x, float y)
    {
        var turned = new Vector3(2, 0, 0).Slerp(new Vector3(toX, toY, 0), part);
        Assert.Equal(x, turned.X, 1e-3f);
        Assert.Equal(y, turned.Y, 1e-3f);
    }

    [Fact]
    public void Slerp_straight_back_takes_some_way_round()
    {
        var half = new Vector3(2, 0, 0).Slerp(new Vector3(-4, 0, 0), 0.5f);
        Assert.Equal(3, half.Length(), 1e-4f);
        Assert.Equal(0, half.X, 1e-3f);
        Assert.Equal(new Vector3(0, 1, 0), default(Vector3).Slerp(new Vector3(0, 2, 0), 0.5f));
    }

    [Theory]
    [InlineData(1, 1.0000005f, true)]
    [InlineData(1, 1.000002f, false)]
    [InlineData(0, 1e-44f, true)]
    [InlineData(0, 1e-30f, false)]
    public void Floats_are_equal_but_for_rounding(float a, float b, bool expected) => Assert.Equal(expected, a.IsAbout(b));

    [Fact]
    public void Stored_vectors_have_named_parts()
    {
        var json = new VectorJson();
        string text = JsonConvert.SerializeObject(new Stored(new(1, 2), new(1, 2, 3), Quaternion.Identity, new(1, 0.5f, 0), null), json);
        Assert.Equal(
            """{"A":{"x":1.0,"y":2.0},"B":{"x":1.0,"y":2.0,"z":3.0},"C":{"x":0.0,"y":0.0,"z":0.0,"w":1.0},"D":{"r":1.0,"g":0.5,"b":0.0,"a":1.0},"E":null}""",
            text
        );
        Assert.Equal(text, JsonConvert.SerializeObject(JsonConvert.DeserializeObject<Stored>(text, json), json));
        Assert.Equal(new Vector3(0, 7, 0), JsonConvert.DeserializeObject<Vector3>("""{"Y":7}""", json));
    }

    private sealed record Stored(Vector2 A, Vector3 B, Quaternion C, Color D, Vector3? E);
}
