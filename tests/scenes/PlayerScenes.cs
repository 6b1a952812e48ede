namespace Scenes;

/// <summary>Possessions of a player, as they grow.</summary>
public sealed class PlayerScenes : SceneBook
{
    private const int Columns = 4;

    private readonly HashSet<string> shown = [];

    /// <summary>All that a player owns, as cards: he earns and buys, wins thirty levels, and opens chests. The command "life" plays on, and counts.</summary>
    public IEnumerable<SceneStep> ALife()
    {
        var sheet = Sheet.New();
        var purse = Sheet.Text(sheet, "", new Vector2(0, 800), 80);
        PlayersLife.Begin();
        var life = new PlayersLife();
        Show(sheet, purse);
        yield return Check("a plumber and his first hose end", () => shown.Count == 2);
        yield return Do("earn and buy", () =>
        {
            life.Earn(1200);
            while (life.BuyCheapest()) { }
            Show(sheet, purse);
        });
        yield return Check("two more, for 500 coins each", () => shown.Count == 4 && PlayersLife.Coins == 200);
        yield return Watch("they hop in", 0.6f);
        yield return Do("win thirty levels", () =>
        {
            for (int i = 0; i < 30; i++)
                life.WinLevel();
            Show(sheet, purse);
        });
        yield return Check("the next is level 31", () => PlayersLife.Level == 31);
        yield return Watch("they hop in", 0.6f);
        yield return Do("open three chests", () =>
        {
            for (int i = 0; i < 3; i++)
                life.OpenSingleChest(isFree: true);
            Show(sheet, purse);
        });
        yield return Check("three skins more", () => shown.Count >= 7);
        yield return Watch("they hop in", 0.6f);
    }

    private void Show(CanvasRect sheet, Label purse)
    {
        purse.Text = $"Level {PlayersLife.Level}: {PlayersLife.Coins} coins";
        foreach (var skin in PlayersLife.Owned)
        {
            if (!shown.Add(skin.DisplayName))
                continue;
            int place = shown.Count - 1;
            var at = new Vector2(260 * (place % Columns - 1.5f), 560 - 310 * (place / Columns));
            var card = Sheet.Picture(sheet, new Plate(Color.Parse("#FFF1DC"), 40, 10, 6, gloss: false), at, new Vector2(236, 280));
            Sheet.Picture(card, skin.GetIcon(), new Vector2(0, 24), new Vector2(190, 190));
            Sheet.Text(card, skin.DisplayName, new Vector2(0, -100), 32);
            card.LocalScale = default;
            card.ScaleTo(1, 0.3f, Ease.OutBack).Delayed(place % Columns * 0.1f);
        }
    }
}
