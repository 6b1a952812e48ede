/*
 * Relays lobby happenings from the code that causes them to the code that listens. An event can be
 * raised only from inside its class, so outside callers use the matching method, which passes its
 * argument on unchanged. No state is kept here: whoever subscribes after a call learns nothing of
 * it.
 */
namespace Kvor.Services;

/// <summary>What happens in the lobby. Not part of the game's hub.</summary>
public sealed class LobbyEvents
{
    public event Action<string>? ItemShown;
    public event Action<string>? ItemUnlocked;
    public event Action<string>? ItemUnlockPanelHidden;
    public event Action<string>? ItemShowedAfterUnlock;
    public event Action<bool>? RoomSetActive;
    public event Action? LobbyCameraSet;
    /// <summary>
    /// The flight is told in three steps: started, finish begun with the time that is left,
    /// finished. Nothing here checks that order, so callers must keep it.
    /// </summary>
    public event Action<Transform>? FunFairCameraFlyStarted;
    public event Action<float>? FunFairCameraFlyFinishBegan;
    public event Action? FunFairCameraFlyFinished;
    public event Action? FunFairSkipRequested;
    public event Action? NewTrophyFlightStarted;

    public void ShowItem(string itemId) => ItemShown.Raise(itemId);

    public void UnlockItem(string itemId) => ItemUnlocked.Raise(itemId);

    public void HideUnlockItemPanel(string itemId) => ItemUnlockPanelHidden.Raise(itemId);

    public void ShowItemAfterUnlock(string itemId) => ItemShowedAfterUnlock.Raise(itemId);

    public void SetRoomActive(bool isActive) => RoomSetActive.Raise(isActive);

    public void SetLobbyCamera() => LobbyCameraSet.Raise();

    public void StartFunFairCameraFly(Transform cameraTransform) => FunFairCameraFlyStarted.Raise(cameraTransform);

    public void BeginFunFairCameraFlyFinish(float timeToFinish) => FunFairCameraFlyFinishBegan.Raise(timeToFinish);

    public void FinishFunFairCameraFly() => FunFairCameraFlyFinished.Raise();

    public void RequestFunFairSkip() => FunFairSkipRequested.Raise();

    public void StartNewTrophyFlight() => NewTrophyFlightStarted.Raise();
}
