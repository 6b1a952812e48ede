namespace Scenes;

/// <summary>Look of the puzzles, built from content files.</summary>
public sealed class LookScenes : SceneBook
{
    private static readonly int positions = Shader.Property("_Positions");
    private static readonly int visiblePart = Shader.Property("_VisiblePart");
    private static readonly int ribs = Shader.Property("_Ribs");

    /// <summary>A solved puzzle: the hose is plugged in, water runs, and everybody is glad.</summary>
    public IEnumerable<SceneStep> SegmentFlow()
    {
        ShowSegment();
        yield return Watch("everybody is glad", 2);
    }

    /// <summary>One puzzle in each colour theme of the game.</summary>
    public IEnumerable<SceneStep> Themes(string segment = "Bathroom1/first-shower")
    {
        Assets.Load<SceneObject>("Prefabs/Liquid/LiquidCamera")!.Copy(Stage.Camera().Transform);
        var shown = Assets.Load<SceneObject>("Levels/" + segment)!.Copy().Get<LevelSegment>()!;
        shown.Initialize();
        foreach (var theme in Enum.GetValues<ThemeType>().Skip(1))
        {
            yield return Do($"{theme}", () => shown.UaSetTheme(theme));
            yield return Watch("the same shapes", 1);
        }
    }

    private static SceneObject ShowSegment()
    {
        Stage.Camera();
        var segment = Assets.Load<SceneObject>("Scenes/SegmentFlow")!.Copy();
        AddHose(segment, new(6.6f, 13.6f, 1.8f), new(6.6f, 11.4f, 1.6f), new(7.9f, 11.6f, 1.5f), new(7.7f, 9.2f, 1.5f), 7, "Scenes/Parts/AcidHose");
        AddHose(segment, new(-6.2f, 12.1f, 1.1f), new(-6.2f, 1.6f, 0.8f), new(5.4f, 13.8f, 0.8f), new(5.2f, 4.4f, 1.1f), 27, "Scenes/Parts/WaterHose");
        return segment;
    }

    /// <summary>A hose along a curve that leaves a towards b and arrives at d from c.</summary>
    private static void AddHose(SceneObject segment, Vector3 a, Vector3 b, Vector3 c, Vector3 d, int ribCount, string template)
    {
        var hose = Stage.MakeTube(Assets.Load<SceneObject>(template)!.Copy(segment.Transform).Get<MeshRenderer>()!);
        var path = new Vector4[40];
        float length = 0;
        for (int i = 0; i < path.Length; i++)
        {
            float t = i / (path.Length - 1f);
            float u = 1 - t;
            path[i] = new Vector4(u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d, 0);
            if (i > 0)
                length += Vector4.Distance(path[i], path[i - 1]);
        }
        var values = new PropertySet();
        values.Set(positions, path);
        values.Set(visiblePart, length / 50);
        values.Set(ribs, (float)ribCount);
        hose.WriteBlock(values);
    }
}
