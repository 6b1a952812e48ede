using Kvor.Gui;
using Kvor.Services;

namespace Tests.Game;

public sealed class LobbyTest : EngineTest
{
    /// <summary>One that was seen before stands there, a new one comes down, and the others have an empty place without its light.</summary>
    [Fact]
    public void The_workshop_shows_what_was_won()
    {
        var trophies = ServicesHub.Instance.Trophies;
        trophies.IncrementLevelTrophy(TrophyType.Boss_Safe);
        trophies.EqualizeLevelTrophy(TrophyType.Boss_Safe);
        trophies.IncrementLevelTrophy(TrophyType.Bonus_Kitchen);
        trophies.IncrementLevelTrophy(TrophyType.Bonus_Kitchen);
        Assets.Load<SceneObject>("Prefabs/Lobby/MenuLobby")!.Copy();
        Frame();
        Assert.Equal("Bonus_Kitchen_Silver Boss_Safe_Bronze", string.Join(' ', TrophyTypeExtension.AllTypesExceptNone.Select(Shown).OfType<string>()));
    }

    [Fact]
    public void One_window_frame_at_a_time()
    {
        var screen = Assets.Load<SceneObject>("Prefabs/Gui/Level/Screen")!.Copy();
        var masks = screen.GetBelow<MasksHandler>(evenInactive: true)!;
        foreach (var size in (RoomMarker.RoomType[])[RoomMarker.RoomType.Small, RoomMarker.RoomType.Big, RoomMarker.RoomType.None])
        {
            masks.SetWindowInfo(size);
            string wanted = size == RoomMarker.RoomType.Big ? "big" : "small";
            var seen = new List<Transform>();
            masks.GetBelow(seen, evenInactive: true);
            var shades = seen.Where(static part => part.Owner.IsActive && part.Owner.Name.StartsWith("Shade", StringComparison.Ordinal)).Select(static part => part.Owner.Name);
            Assert.Equal([$"Shade over a {wanted} room", $"Shade under a {wanted} room"], shades.Order());
        }
    }

    private static string? Shown(TrophyType type)
    {
        var stand = World.Find($"{type}")!.Transform;
        var anchor = stand.Children.First(static part => part.Owner.Name == "Object anchor");
        bool isLit = stand.Children.Any(static part => part.Owner is { Name: "Halo", IsActive: true });
        var trophy = anchor.Children.FirstOrDefault(static part => part.Owner.Name.StartsWith("Awards", StringComparison.Ordinal));
        Assert.Equal(trophy is not null, isLit);
        return trophy?.Owner.Name["Awards_".Length..];
    }
}
