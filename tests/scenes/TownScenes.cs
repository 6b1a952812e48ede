using Modules.Builder;
using Modules.General;

namespace Scenes;

/// <summary>The town without its screens: how it grows, opens and answers.</summary>
public sealed class TownScenes : SceneBook
{
    private TownStage stage = null!;

    /// <summary>As the player finds it at first, or with so many things built.</summary>
    public IEnumerable<SceneStep> Town(string built = "0")
    {
        Open(int.Parse(built));
        yield return Watch("the town", 3);
    }

    private void Open(int built)
    {
        stage = TownStage.New();
        foreach (var item in BuilderData.Instance.ItemsUnlockOrder.Take(built))
        {
            new ItemsUnlockStorage().UnlockVariantId(item.Id, item.Variants[0].VariantId);
        }
        stage.Show();
    }
}

internal sealed class TownStage : IBuilderService, IBuilderSettings
{
    public static TownStage New()
    {
        var stage = new TownStage { Root = new SceneObject("Game").Transform };
        Services.CreateServiceSingleton<IBuilderService, TownStage>(stage);
        return stage;
    }

    public void Show()
    {
        DecorService.StartListeningSubscriptionRequests();
        var world = Assets.Load<BuilderController>("Prefabs/Town/World")!.Copy(Root);
        foreach (string id in BuilderData.Instance.LocationIds)
        {
            var place = world.FindLocationController(id)!;
            place.InitializeLockedState(!UnlockService.IsLocationUnlocked(id));
            place.ShowUnlockedItemsImmediately(UnlockService.GetUnlockedVariantId);
        }
    }

    public Transform Root { get; init; } = null!;
    public Func<int, bool> IsEnoughCurrency => static _ => true;
    public Action<int> SpendMoney => static _ => { };
    public string BuildingPreviewSoundKey => "building_choose";
    public string BuildingUnlockSoundKey => "building_completed";
    public string DecorUnlockSoundKey => "building_completed";
    public bool ShouldShowDecorAfterUnlock => true;
    public float LocationUnlockDelay => 0;
    public bool ZoomOutToPreviousPosition => false;
    public IBuilderSettings Settings => this;
    public BuilderEvents Events { get; } = new();
    public TrophiesService TrophiesService { get; } = new();
    public BuilderDecorEvents DecorEvents { get; } = new();
    public BuilderDecorService DecorService { get; } = new();
    public BuilderUnlockService UnlockService { get; } = new();
    public BuilderMode Mode => BuilderMode.FreeLook;
    public void Initialize(IBuilderSettings data) { }
    public bool TryShowUnlock() => false;
    public void StartFreeLook(bool keepCameraPosition) { }
    public void HideBuilder() { }
}
