namespace Tests.Drawings;

public sealed class PaintedCellsTest : IDisposable
{
    /// <summary>A sheet of liquid covers its drop with the flames above it, and nothing of the dry rest; on a card of any size and place.</summary>
    [Theory]
    [InlineData(90, 0)]
    [InlineData(50, 7)]
    public void A_sheet_is_drawn_where_there_are_sums(float size, float aside)
    {
        CameraTest.NewCamera("drops");
        var shader = new Material(new Shader("test", ""));
        var drop = new SceneObject("drop").Add<MeshRenderer>();
        (drop.Mesh, drop.SharedMaterial) = (new MeshBuilder().Card(new Vector2(2)).Build(), shader);
        drop.Transform.Position = new Vector3(3, -8, 0);
        var cells = new PaintedCells();
        cells.Note(Drawing.Frame()[0]);

        drop.Transform.Position = new Vector3(aside, 0, 4);
        drop.Mesh = new MeshBuilder().Card(new Vector2(size)).Build();
        var sheet = cells.Cut(Drawing.Frame()[0][0]);
        sheet.MeasureBounds();

        var (low, high) = (sheet.Bounds.Low + drop.Transform.Position, sheet.Bounds.High + drop.Transform.Position);
        Assert.InRange(low.X, 1, 2);
        Assert.InRange(low.Y, -10, -9);
        Assert.InRange(high.X, 4, 5);
        Assert.InRange(high.Y, -6.3f, -5);
    }

    public void Dispose() => Runtime.Reset();
}
