namespace Quellan.Pipes;

/// <summary>The straight corrugated tube that the hose's shader bends. It runs along x from 0 to 1.</summary>
public static class TubeMesh
{
    private const int Around = 16;

    /// <summary>Where the second ring of a step stands, as a part of the step.</summary>
    private const float SecondRing = 0.33f;

    /// <param name="precission">Steps along the tube, wide and narrow in turn.</param>
    public static Mesh CreateMesh(int precission, float radius1, float radius2)
    {
        List<Vector3> positions = [];
        List<Vector3> normals = [];
        List<Vector2> uvs = [];
        for (int ring = 0; ring < 2 * (precission + 1); ring++)
        {
            int step = ring / 2;
            bool isWide = step % 2 == 0;
            bool isFirst = ring % 2 == 0;
            float x = (step + (isFirst ? 0 : SecondRing)) / precission;
            for (int j = 0; j <= Around; j++)
            {
                float part = j / (float)Around;
                var (sin, cos) = MathF.SinCos(part * MathF.Tau);
                float radius = isWide ? radius1 : radius2;
                positions.Add(new Vector3(x, radius * sin, -radius * cos));
                normals.Add(new Vector3(isWide == isFirst ? 0.25f : -0.25f, -sin, cos));
                uvs.Add(new Vector2(part, x));
            }
        }

        // The last ring lies beyond the end and stays without a surface.
        List<int> triangles = [];
        for (int ring = 0; ring < 2 * precission; ring++)
            for (int j = 0; j < Around; j++)
            {
                int at = ring * (Around + 1) + j;
                triangles.AddRange([at, at + 1, at + Around + 2, at, at + Around + 2, at + Around + 1]);
            }

        var mesh = new Mesh { Name = "hose" };
        mesh.Set(positions.ToArray(), normals.ToArray(), uvs.ToArray(), triangles.ToArray());
        return mesh;
    }
}
