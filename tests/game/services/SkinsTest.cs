using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Tests;

public sealed class SkinsTest : EngineTest
{
    private readonly ContentFixture content = new();

    public SkinsTest()
    {
        content.Write(
            "Skins.yaml",
            """
            !CustomContentDatabase
            items:
              - { id: clown, itemType: Plumber, skinName: Clown }
              - { id: typo, itemType: Plumber, skinName: Clwon }
            """
        );
        content.Write("Pool.yaml", "!CustomRewardsPool { initiallyOpenedRewardsIds: [clown, owl] }");
        Services.CreateServiceSingleton<IContentDatabase, CustomContentDatabase>(Assets.Load<CustomContentDatabase>("Skins")!);
        Services.CreateServiceSingleton<IRewardsPool, CustomRewardsPool>(Assets.Load<CustomRewardsPool>("Pool")!);
    }

    private static Skins Skins => ServicesHub.Instance.PlayerDataService.Skins;

    private static IRewardsPool Pool => RewardsPool.Service!;

    [Theory]
    [InlineData(null, PlumberSkinType.Plumber, "plumber_plumber")]
    [InlineData("harley", PlumberSkinType.Plumber, "plumber_plumber")]
    [InlineData("Harley", PlumberSkinType.Harley, null)]
    [InlineData("20", PlumberSkinType.Harley, null)]
    [InlineData("None", PlumberSkinType.Plumber, "plumber_plumber")]
    public void Who_is_stored_is_worn(string? stored, PlumberSkinType worn, string? shownInTheGallery)
    {
        CustomPrefs.SetString("plumber_skin", stored);
        Assert.Equal((worn, shownInTheGallery), (Skins.PlumberSkin, Pool.GetSelectedItem("AllPlumbers")));
        Assert.Equal(worn == PlumberSkinType.Harley, Skins.IsCurrentSkinFemale());
    }

    [Fact]
    public void A_hose_has_an_end_and_a_plumber_needs_no_pet()
    {
        CustomPrefs.SetString("connector_skin", "None");
        CustomPrefs.SetString("pet_skin", "None");
        Assert.Equal((ConnectorType.Default, PetType.None), (Skins.Connector, Skins.Pet));
    }

    [Fact]
    public void A_reward_that_stands_for_nothing_changes_nothing()
    {
        Skins.SetSkinByRewardId("clown");
        Assert.Throws<ArgumentException>(static () => Skins.SetSkinByRewardId("typo"));
        Skins.SetSkinByRewardId("nobody");
        Assert.Contains("'nobody'", Assert.Single(TakeErrors()), StringComparison.Ordinal);
        Assert.Equal((PlumberSkinType.Clown, "clown"), (Skins.PlumberSkin, Pool.GetSelectedItem("AllPlumbers")));
    }

    [Fact]
    public void What_everybody_owns_is_noted_once()
    {
        var pool = (CustomRewardsPool)Pool;
        pool.ReceiveInitiallyOpened();
        pool.ReceiveInitiallyOpened();
        pool.MarkAsNotReceived("owl");
        Assert.Equal((true, false), (pool.IsReceived("clown"), pool.IsReceived("owl")));
    }

    protected override void CleanUp() => content.Dispose();
}
