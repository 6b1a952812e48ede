using Kvor.Services;

namespace Tests.Game;

public sealed class ShapesTest
{
    [Fact]
    public void A_cylinder_closes_its_seam_and_both_ends()
    {
        var mesh = ProceduralCylinder.Create(height: 2, radius: 1, nbSides: 4);
        Assert.Equal((20, 51), (mesh.Vertices.Length, mesh.Indices.Length));
        (int, Vector3)[] places = [(1, new(0, 0, 1)), (4, new(1, 0, 0)), (6, new(0, 2, 1)), (10, new(1, 2, 0)), (11, new(1, 0, 0)), (18, new(1, 2, 0)), (19, new(1, 0, 0))];
        foreach (var (vertex, place) in places)
            Assert.Equal(0, Vector3.Distance(place, mesh.Vertices[vertex].Position), 0.0001f);
        ushort[] bottom = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 1];
        ushort[] top = [6, 5, 5, 7, 6, 5, 8, 7, 5, 9, 8, 5, 6, 9, 5];
        ushort[] side = [12, 11, 10, 12, 13, 11];
        Assert.Equal([.. bottom, .. top, .. side], mesh.Indices[..33].ToArray());

        // With so many sides it is nearly round.
        Assert.Equal(MathF.Tau, MeshVolume.Calculate(ProceduralCylinder.Create(2, 1, 300), 1), 0.01f);
    }
}
