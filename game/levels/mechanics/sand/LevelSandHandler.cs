using Kvor.Services;
using Quellan.Data;

namespace Quellan.Sand;

/// <summary>
/// A block of sand. The player digs through it with his finger or the end of a hose, and liquid runs where he has dug.
/// Its grid holds 1 where nobody has been and less near a way; it stands unrotated and unscaled about its middle.
/// </summary>
public sealed partial class LevelSandHandler : Component
{
    [Service] private IInputService input;

    /// <summary>Around what is taken away the sand is thinned out, so that edges stay round.</summary>
    private const float RadiusMultiplier = 1.5f;

    /// <summary>The outer nodes are never sand.</summary>
    private const float Border = 0.5f;

    private static readonly int mainTexture = Shader.Property("_MainTex");
    private static readonly int cell = Shader.Property("_Cell");
    private static readonly int wall = Shader.Property("_Wall");

    [Authored] private float width = 15;
    [Authored] private float height = 10;

    /// <summary>From node to node.</summary>
    [Authored] private float cellSize = 0.8f;

    [Authored] private float digRadius = 2;

    /// <summary>The ledges in the cuts.</summary>
    [Authored] private MeshRenderer walls;

    /// <summary>What is seen behind them.</summary>
    [Authored] private MeshRenderer hollow;

    private readonly List<FlatHit> hits = [];
    private int xSegments;
    private int ySegments;
    private float[,] map = new float[0, 0];
    private float[,] smoothMap = new float[0, 0];
    private MeshGenerator meshGenerator = null!;
    private Texture grid = null!;
    private Vector2? lastDug;

    /// <summary>New sand was taken away.</summary>
    public event Action? OnCutOccured;

    /// <summary>Off while the camera shows the player around.</summary>
    public bool CanDig { get; set; } = true;

    /// <summary>One stroke. A quick hand is reported in few places, and leaves no pillars between them.</summary>
    /// <param name="isHose">The end of a hose digs anywhere, a finger only in the sand and beside stones.</param>
    /// <returns>False where nothing was left to take.</returns>
    public bool Dig(Vector2 from, Vector2 to, bool isHose = false)
    {
        int steps = Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(from, to) / (digRadius / 2)));
        bool isNew = false;
        for (int i = 1; i <= steps; i++)
        {
            var place = Vector2.Lerp(from, to, i / (float)steps);
            if (isHose || IsWithin(place) && !IsOnStone(place))
                isNew |= CutInMap(place, digRadius);
        }
        if (isNew)
            ShowCuts();
        return isNew;
    }

    /// <summary>Takes away a disc around a place in the world.</summary>
    /// <returns>False where nothing was left to take.</returns>
    private bool CutInMap(Vector2 position, float radius)
    {
        float reach = radius * RadiusMultiplier;
        var middle = (position - Transform.Position.Flat) / cellSize + new Vector2(xSegments - 1, ySegments - 1) / 2;
        int nodes = (int)MathF.Ceiling(reach / cellSize) + 1;
        bool isNew = false;
        for (int i = Math.Max(0, (int)middle.X - nodes); i < Math.Min(xSegments, (int)middle.X + nodes + 1); i++)
            for (int j = Math.Max(0, (int)middle.Y - nodes); j < Math.Min(ySegments, (int)middle.Y + nodes + 1); j++)
            {
                float share = Vector2.Distance(middle, new Vector2(i, j)) * cellSize / reach;
                if (share >= 1 || share >= map[i, j])
                    continue;
                isNew |= map[i, j] >= MeshGenerator.IsoLevel;
                Set(i, j, share);
            }
        return isNew;
    }

    protected override void Created()
    {
        CreateMap();
        if (Get<MeshRenderer>() is not { } face || Get<PolygonCollider>() is not { } outline)
            throw new InvalidOperationException($"{this} needs a MeshRenderer and a PolygonCollider on its object.");
        float volumeOffset = DataHub.Instance.SandLevelsData.SandVolumeOffset;
        meshGenerator = new MeshGenerator(face, walls, outline, volumeOffset);
        foreach (var renderer in (ReadOnlySpan<MeshRenderer>)[face, hollow])
        {
            renderer.Material?.Properties.Set(mainTexture, grid);
            renderer.Material?.Properties.Set(cell, cellSize);
            renderer.Material?.Properties.Set(wall, volumeOffset);
        }
        var holes = new List<LevelSandHole>();
        GetBelow(holes);
        foreach (var hole in holes)
            CutInMap(hole.Transform.Position.Flat, hole.Radius);
        ShowCuts();
        PrepareEffects();
    }

    protected override void Enabled()
    {
        input.OnPointerDown += Input_OnPointerDown;
        input.OnPointerUp += Input_OnPointerUp;
        input.OnDrag += Input_OnDrag;
    }

    protected override void Disabled()
    {
        input.OnPointerDown -= Input_OnPointerDown;
        input.OnPointerUp -= Input_OnPointerUp;
        input.OnDrag -= Input_OnDrag;
        EndSound();
    }

    private void CreateMap()
    {
        (xSegments, ySegments) = (Nodes(width), Nodes(height));
        (width, height) = (xSegments * cellSize, ySegments * cellSize);
        (map, smoothMap) = (new float[xSegments, ySegments], new float[xSegments, ySegments]);
        grid = new Texture(xSegments, ySegments, new ColorBytes[xSegments * ySegments]);
        for (int i = 0; i < xSegments; i++)
            for (int j = 0; j < ySegments; j++)
                Set(i, j, i == 0 || j == 0 || i == xSegments - 1 || j == ySegments - 1 ? Border : 1);

        // 17.6 / 0.4 is a little more than 44 to a computer.
        int Nodes(float length) => (int)MathF.Ceiling(length / cellSize - 0.001f);
    }

    private void Set(int i, int j, float value)
    {
        map[i, j] = value;
        byte sand = (byte)(value * 255);
        grid.Pixels![(ySegments - 1 - j) * xSegments + i] = new ColorBytes(sand, sand, sand, 255);
    }

    /// <summary>Once for each stroke, however many discs it took.</summary>
    private void ShowCuts()
    {
        Smooth();
        meshGenerator.GenerateMesh(smoothMap, cellSize);
        grid.Changed();
    }

    /// <summary>The face is painted smoothly, and thin crumbs vanish there. What nobody sees must not hold liquid up either.</summary>
    private void Smooth()
    {
        for (int i = 1; i < xSegments - 1; i++)
            for (int j = 1; j < ySegments - 1; j++)
                smoothMap[i, j] = (Column(i - 1, j) + 4 * Column(i, j) + Column(i + 1, j)) / 36;

        float Column(int i, int j) => map[i, j - 1] + 4 * map[i, j] + map[i, j + 1];
    }

    private void Input_OnPointerDown(PointerEvent pointer)
    {
        lastDug = null;
        DigUnderPointer(pointer.Position, isStroke: false);
    }

    private void Input_OnDrag(PointerEvent pointer) => DigUnderPointer(pointer.Position, isStroke: true);

    private void Input_OnPointerUp(PointerEvent pointer)
    {
        lastDug = null;
        PauseSound();
    }

    private void DigUnderPointer(Vector2 position, bool isStroke)
    {
        if (!CanDig)
            return;
        bool isHose = input.IsDraggingHose;
        var target = isHose ? input.CurrentHosePosition.Flat : GameManager.Instance!.GameCamera.ScreenToRay(position).Origin.Flat;
        bool isNew = Dig(lastDug ?? target, target, isHose);
        lastDug = target;
        if (!isNew)
        {
            PauseSound();
            return;
        }
        Crumble(target, isStroke);
        OnCutOccured.Raise();
    }

    /// <summary>A finger on the very edge still digs.</summary>
    private bool IsWithin(Vector2 place)
    {
        var way = Vector2.Abs(place - Transform.Position.Flat) * 2;
        return way.X < width + digRadius && way.Y < height + digRadius;
    }

    private bool IsOnStone(Vector2 place)
    {
        FlatPhysics.Cast(new Ray(place.WithZ(0), Vector3.UnitZ), hits, mask: 1 << LayerManager.SandLayer);
        foreach (var hit in hits)
            if (hit.Collider.GetAbove<LevelSandObstacle>() is not null)
                return true;
        return false;
    }
}
