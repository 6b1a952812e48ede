using System.Reflection;
using Modules.General;
using Scenes;

namespace Tests.Game;

/// <summary>The room with nine chests, in a game whose advertisements interrupt.</summary>
public sealed class ChestRoomTest : EngineTest
{
    [Fact]
    public void Advertisements_open_what_keys_have_not_and_then_no_more_keys_are_offered()
    {
        SceneCatalog.Start("kit-chest-room");
        Services.CreateServiceSingleton<IUiAdsController, Interruption>((Interruption)DispatchProxy.Create<IUiAdsController, Interruption>());
        Frames(30, 0.1);
        for (int chest = 1; chest <= 9; chest++)
        {
            Hand.Click(Hand.FindButton("Chest")!);
            Frames(15, 0.1);
            Assert.Equal(chest is > 3 and < 9, Hand.FindButton("More keys") is not null);
            Frames(5, 0.1);
            if (Hand.FindButton("GREAT!") is { } great)
                Hand.Click(great);
            Frames(5, 0.1);
        }
    }

    /// <summary>Is over at once.</summary>
    public class Interruption : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            ((Action<AdActionResultType>)args![0]!)(AdActionResultType.Success);
            return null;
        }
    }
}
