using Kvor.Services;

namespace Kvor.Tuning;

public interface IMisc : IUpdatable<IMisc>
{
    /// <summary>A dragged hose keeps <see cref="UaCustomOffset"/> from the finger.</summary>
    bool IsUaCustomOffset { get; }

    float UaCustomOffset { get; }

    /// <summary>The way to shop, roulette and builder is open.</summary>
    bool ShouldShowMetaFeatures { get; }
}

public sealed class MiscImpl(ICurrencyService currencyService) : IMisc
{
    /// <summary>Another hose end was put on.</summary>
    public event Action<IMisc>? OnUpdated;

    public bool IsUaCustomOffset { get; set; }
    public float UaCustomOffset { get; set; }
    public bool ShouldShowMetaFeatures { get; set; } = true;

    /// <summary>The hose end that was chosen here last.</summary>
    public ConnectorType UAConnectorType { get; private set; }

    public void EarnMoney() => currencyService.EarnMoney(1_000_000);

    public void EarnStars() => currencyService.EarnStars(500);

    public void EarnKeys() => currencyService.EarnKeys(3);

    public void ChangeSkin(PlumberSkinType skin)
    {
        if (skin == PlumberSkinType.None)
            return;
        ServicesHub.Instance.PlayerDataService.Skins.PlumberSkin = skin;
        ServicesHub.Instance.LevelService.CheckLobby();
    }

    public void ChangeConnector(ConnectorType connector)
    {
        ServicesHub.Instance.PlayerDataService.Skins.Connector = UAConnectorType = connector;
        OnUpdated.Raise(this);
    }

    public void ChangeTheme(ThemeType theme)
    {
        if (theme != ThemeType.None)
            ServicesHub.Instance.LevelService.UpdateTheme(theme);
    }
}
