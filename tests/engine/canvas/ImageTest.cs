using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tests;

public sealed class ImageTest : InterfaceTest
{
    [Theory]
    [InlineData(FillDirection.Right, 0.3f)]
    [InlineData(FillDirection.Up, 0.3f)]
    [InlineData(FillDirection.Clockwise, 0.125f)]
    [InlineData(FillDirection.Clockwise, 0.5f)]
    [InlineData(FillDirection.Clockwise, 0.875f)]
    [InlineData(FillDirection.Clockwise, 1)]
    [InlineData(FillDirection.Clockwise, 0)]
    public void The_seen_part_is_as_large_as_its_amount(FillDirection direction, float amount)
    {
        var image = New<Image>(Sheet, default, new Vector2(10, 10));
        (image.FillDirection, image.FillAmount) = (direction, amount);

        var mesh = Drawn(image).Mesh;

        float area = 0;
        for (int i = 0; i < mesh?.Indices.Length; i += 3)
        {
            var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
            area -= Vector3.Cross(b - a, c - a).Z / 2;
        }
        Assert.Equal(100 * amount, area, 1e-3f);

        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position;
    }

    [Fact]
    public void A_rectangle_without_room_shows_nothing()
    {
        var image = New<Image>(Sheet, default, new Vector2(-10, -20));
        image.Sprite = new Glow(Color.White);
        Assert.Equal(0, Drawn(image).Mesh.Indices.Length);
    }

    [Fact]
    public void Groups_above_fade_it()
    {
        Sheet.Owner.Add<CanvasGroup>().Alpha = 0.5f;
        var panel = New<CanvasGroup>(Sheet, default, new Vector2(100));
        panel.Alpha = 0.5f;
        var image = New<Image>(panel.Transform, default, new Vector2(10));
        image.Alpha = 0.8f;

        Assert.Equal(0.2f, Drawn(image).Tint.A, 1e-5f);

        // Also where a canvas on the way is drawn by itself.
        panel.Owner.Add<Canvas>().OverridesSorting = true;
        Assert.Equal(0.2f, Drawn(image).Tint.A, 1e-5f);
    }

    [Fact]
    public void Equal_plates_share_a_texture_whatever_their_width()
    {
        var one = New<Image>(Sheet, default, new Vector2(560, 180));
        var other = New<Image>(Sheet, default, new Vector2(400, 180));
        var high = New<Image>(Sheet, default, new Vector2(400, 240));
        foreach (var image in new[] { one, other, high })
            image.Sprite = new Plate(Color.White);

        // Shadow and edge lie outside the rectangle.
        var (low, _) = Drawn(one).Mesh.Bounds;
        Assert.True(low.X < -280 && low.Y < -90);

        Assert.NotNull(Texture(one));
        Assert.Same(Texture(one), Texture(other));
        Assert.NotSame(Texture(one), Texture(high));

        static Texture? Texture(Renderer image) => image.Block?.GetTexture(Shader.Property("_MainTex"));
    }

    [Fact]
    public void A_drawing_goes_with_the_last_who_shows_it()
    {
        var drawing = Show();
        GC.Collect();
        Assert.NotNull(new Plate(Color.Black).Texture);
        GC.Collect();
        Assert.False(drawing.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Show()
        {
            using var pen = new SKPictureRecorder();
            pen.BeginRecording(SKRect.Create(9, 9)).Clear(SKColors.Red);
            var drawing = pen.EndRecording();
            Assert.NotNull(new VectorSprite(drawing).Texture);
            return new WeakReference(drawing);
        }
    }

    [Fact]
    public void A_picture_that_fails_hides_no_other()
    {
        New<Image>(Sheet, default, new Vector2(10)).Sprite = new Torn();
        Assert.NotNull(Drawn(New<Image>(Sheet, default, new Vector2(10))).Mesh);
        Assert.Contains("torn", Assert.Single(TakeErrors()), StringComparison.Ordinal);

        Assert.NotNull(new Photo(new Texture(1, 1), 8).Texture);
        Drawing.Frame();
        Assert.Contains("neither a template nor a mesh", Assert.Single(TakeErrors()), StringComparison.Ordinal);
        Drawing.Frame();
    }

    private sealed class Torn() : Sprite(new Texture(1, 1))
    {
        public override Sprite At(Vector2 size) => throw new InvalidOperationException("It is torn.");
    }
}
