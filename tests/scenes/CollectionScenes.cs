using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Scenes;

/// <summary>Collection: all skins, pets and hose ends that players win or buy.</summary>
public sealed class CollectionScenes : SceneBook
{
    private const int Columns = 5;

    /// <summary>The gallery in the game: look round, buy, wear.</summary>
    public IEnumerable<SceneStep> Gallery()
    {
        PlayersLife.Begin();
        var hub = ServicesHub.Instance;
        hub.CurrencyService.EarnMoney(80_000);
        var manager = Assets.Load<UiManager>("Prefabs/Gui/UiManager")!.Copy();
        Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        foreach (var direction in (GalleryScrollDirection[])[GalleryScrollDirection.Horizontal, GalleryScrollDirection.Vertical])
        {
            yield return Do($"{direction}", () => manager.Show(UiScreenType.Collections, Settings(hub, direction), null));
            yield return Until("the shelf is there", () => manager.ScreenManager.ActiveItem is { IsInteractable: true });
            yield return Watch("look", 1.4f);
            var board = direction == GalleryScrollDirection.Horizontal ? (Component)World.First<HorizontalScroll>()! : World.First<ScrollView>()!;
            yield return Do("further", () => Hand.Drag(board, direction == GalleryScrollDirection.Horizontal ? new Vector2(-400, 0) : new Vector2(0, 500)));
            yield return Watch("what else there is", 0.8f);
            string[] owned = [.. PlayersLife.Owned.Select(static thing => thing.Id)];
            int coins = PlayersLife.Coins;
            yield return Do("buy", static () => Hand.Click(World.Find("Buy")!.GetBelow<Button>()!));
            yield return Until("it is mine", () => PlayersLife.Owned.Count() == owned.Length + 1, 0.1f);
            yield return Watch("a double click", 0.1f);
            yield return Do("its second one", static () => Hand.Click(World.Find("Buy")!.GetBelow<Button>()!));
            yield return Watch("the light looks for it", 0.8f);
            yield return Check("it still does", () => manager.PopupManager.ActiveItem is null);
            foreach (var step in Hand.GoOn("GREAT!"))
                yield return step;
            yield return Until("it is paid", () => PlayersLife.Coins < coins);
            yield return Check("he sees it on the shelf", static () => Hand.Reaches(Cells().FindLast(static cell => cell.IsAvailable)!));
            yield return Check(
                "next time it is no news",
                () => CustomPrefs.GetString("gallery_received_items")!.Contains(PlayersLife.Owned.Single(thing => !owned.Contains(thing.Id)).Id)
            );
            yield return Do("pets", static () => Hand.Click(World.Find("Pets")!.Get<Toggle>()!));
            yield return Watch("look", 1.2f);
            bool isGone = false;
            yield return Do("close it", () => manager.ScreenManager.HideCurrent(null, () => isGone = true));
            yield return Until("it is gone", () => isGone);
        }
    }

    private static List<GalleryItem> Cells()
    {
        var cells = new List<GalleryItem>();
        World.All(cells);
        return cells;
    }

    private static GallerySettings Settings(ServicesHub hub, GalleryScrollDirection direction) =>
        new()
        {
            ScrollDirection = direction,
            Reward = 500,
            AddCurrency = hub.CurrencyService.EarnMoney,
            GetCurrency = hub.CurrencyService.GetMoney,
            OnItemOpened = (_, reward) => hub.ShopService.TrySelectItem(reward),
            OnItemSelected = (_, reward) => hub.ShopService.TrySelectItem(reward),
        };

    /// <summary>All ends that a hose can have, side by side.</summary>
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

    /// <summary>All skins as the gallery shows them: as riddles before they are won, and as they are.</summary>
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
