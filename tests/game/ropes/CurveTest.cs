using Quellan.Pipes;

namespace Tests.Game.Ropes;

public sealed class CurveTest
{
    private static readonly List<Vector4> corner = [new(0, 0, 0, 0), new(1, 0, 0, 0), new(1, 5, 0, 0), new(1, 8, 0, 0)];

    [Fact]
    public void A_curve_begins_and_ends_with_its_points_and_takes_no_others()
    {
        var curve = new Bezier(4, 9);
        var spline = curve.GetSpline(corner);
        Assert.Equal(9, spline.Count);
        Assert.Equal((corner[0], corner[^1]), (spline[0], spline[^1]));
        Assert.Equal(new Vector4(0.875f, 2.875f, 0, 0), spline[4]);
        Assert.Equal("Wrong points count!", Assert.Throws<ArgumentException>(() => curve.GetSpline(corner[..3])).Message);
        Assert.Equal(9, curve.GetRotationsAsVec4(spline).Count);
        Assert.Empty(new Bezier(4, 0).GetSpline(corner));
    }

    [Fact]
    public void Even_points_keep_to_the_way()
    {
        List<Vector4> even = [];
        ElasticRopeController.Uniform(corner, even, out float gap);
        Assert.Equal(3, gap);
        Assert.Equal([corner[0], new(1, 2, 0, 0), new(1, 5, 0, 0), corner[^1]], even);

        // A hose that lies in one place has no way, and still a curve.
        ElasticRopeController.Uniform([default, default, default], even, out _);
        Assert.Equal([default, default, default], even);

        var blown = ElasticRopeController.BlowPoints([default, new(1, 0, 0, 0), new(1.5f, 0, 0, 0), new(3, 0, 0, 0), new(4, 0, 0, 0)], 1, 1);
        Assert.Equal(new Vector4(2, 0, 0, 0), blown[2]);
    }

    [Fact]
    public void The_tube_is_closed_up_to_its_end()
    {
        var mesh = TubeMesh.CreateMesh(1, 0.7f, 0.5f);
        Assert.Equal((68, 192), (mesh.Vertices.Length, mesh.Indices.Length));
        Assert.Equal(new Vector3(0, 0, -0.7f), mesh.Vertices[0].Position);
        Assert.Equal(1, mesh.Vertices[mesh.Indices.ToArray().Max()].Position.X);
        Assert.Equal(0.5f, -mesh.Vertices[34].Position.Z);
    }
}
