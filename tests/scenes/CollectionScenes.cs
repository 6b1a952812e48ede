using Kvor.Services;

namespace Scenes;

/// <summary>What there is to collect, side by side.</summary>
public sealed class CollectionScenes : SceneBook
{
    private const int Columns = 5;

    public IEnumerable<SceneStep> HoseEnds()
    {
        Stage.Camera();
        var kinds = Enum.GetValues<ConnectorType>().Where(static kind => kind is not (ConnectorType.None or ConnectorType.Default)).ToArray();
        for (int i = 0; i < kinds.Length; i++)
        {
            var toy = new SceneObject(kinds[i].ToString()).Add<MeshRenderer>();
            toy.Mesh = Assets.Load<Mesh>($"Skins/Connector/{kinds[i]}/Toy");
            toy.Transform.Position = new Vector3(-8.4f + i % Columns * 4.2f, 15.5f - i / Columns * 6.5f, 0);
        }
        yield return Watch("each says 'plug me in'", 1);
    }

    /// <summary>Every skin that can be won, as the gallery shows it before and after.</summary>
    public IEnumerable<SceneStep> Collection()
    {
        const int columns = 8;
        var sheet = Sheet.New();
        var cells = new List<(Image Picture, CustomContentItem Skin)>();
        foreach (var skin in Assets.Load<CustomContentDatabase>("Data/Rewards/ContentDatabase")!.Items)
        {
            var place = new Vector2((cells.Count % columns - 3.5f) * 132, 840 - cells.Count / columns * 238);
            var cell = Sheet.Picture(sheet, new Plate(Color.Parse("#C3B5FF"), 24, 6, 5, gloss: false), place, new Vector2(124, 146));
            Sheet.Text(cell, skin.DisplayName.Replace(' ', '\n'), new Vector2(0, -104), 24);
            cells.Add((Sheet.Picture(cell, null, new Vector2(0, 4), new Vector2(112, 112)).Get<Image>()!, skin));
        }
        yield return Do("show them as riddles", () => cells.ForEach(static cell => cell.Picture.Sprite = cell.Skin.GetInactiveIcon()));
        yield return Watch("shapes promise something", 1);
        yield return Do("win them all", () => cells.ForEach(static cell => cell.Picture.Sprite = cell.Skin.GetIcon()));
        yield return Watch("nobody is taken for another", 1);
        yield return Check("each can be looked at from all sides", () => cells.TrueForAll(static cell => cell.Skin.GetPreviewObject() is not null));
    }
}
