using Kvor.Services;
using Modules.General;

namespace Quellan.Pipes;

/// <summary>A dragged hose rustles while the finger moves. Pulled to its full length, it knocks in the player's hand.</summary>
public sealed class HoseSoundHandler : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    private const float MaxLengthSignalPeriod = 0.5f;
    private const float FullPace = 25;
    private const float PaceSeconds = 0.1f;

    /// <summary>A finger nearer than this to where it touched down counts as resting.</summary>
    [Authored] private float sensitivity = 0.05f;

    private Vector2 currentTouchPosition;

    /// <summary>Of the finger from there, as of this frame; -1 while it rests.</summary>
    private float delta = -1;

    private bool isPaused;
    private bool isSoundEnded = true;
    private IAudioSourceWrapper? audioSourceWrapper;
    private SceneObject? sourceWrapperObject;
    private float currentSignalTimer;
    private Vector3 lastPlace;

    /// <summary>Of the head: 0 rests, 1 is as fast as a hose is usually thrown.</summary>
    private float pace;

    /// <summary>The hose is at its full length.</summary>
    public bool ShouldSignalHoseMaxLengthReached { get; set; }

    public void OnFingerTouch(Vector2 touchPosition)
    {
        isSoundEnded = false;
        isPaused = false;
        currentTouchPosition = touchPosition;
        currentSignalTimer = -1;
        (lastPlace, pace) = (Transform.Position, 0);
        audioSourceWrapper = sounds.Play("hose");
        sourceWrapperObject = (audioSourceWrapper as Component)?.Owner;
    }

    public void OnFingerDrag(Vector2 touchPosition) => delta = Vector2.Distance(currentTouchPosition, touchPosition);

    public void OnFingerTouchEnd()
    {
        isSoundEnded = true;
        sounds.Stop(audioSourceWrapper);
        ShouldSignalHoseMaxLengthReached = false;
    }

    protected override void Update()
    {
        if (isSoundEnded)
            return;
        if (ShouldSignalHoseMaxLengthReached)
            Knock();
        if (sourceWrapperObject.Exists())
        {
            FollowPace();
            SetPause(!ShouldSignalHoseMaxLengthReached && delta <= sensitivity);
        }
        if (!ShouldSignalHoseMaxLengthReached)
            delta = -1;
    }

    /// <summary>The segment may end while the player holds the hose.</summary>
    protected override void Disabled()
    {
        if (!isSoundEnded)
            OnFingerTouchEnd();
    }

    private void Knock()
    {
        if (currentSignalTimer < 0)
        {
            vibration.PlayVibration(HapticType.MediumImpact);
            currentSignalTimer = MaxLengthSignalPeriod;
        }
        currentSignalTimer -= Time.Frame;
    }

    /// <summary>A quick hand is louder and higher than one that aims.</summary>
    private void FollowPace()
    {
        float now = Time.Frame > 0 ? Math.Min(Vector3.Distance(lastPlace, Transform.Position) / Time.Frame / FullPace, 1) : pace;
        lastPlace = Transform.Position;
        pace += (now - pace) * Math.Min(Time.Frame / PaceSeconds, 1);
        audioSourceWrapper!.Volume = float.Lerp(0.4f, 1, pace);
        audioSourceWrapper.Source.Pitch = float.Lerp(0.92f, 1.1f, pace);
    }

    private void SetPause(bool shouldPause)
    {
        if (shouldPause == isPaused)
            return;
        isPaused = shouldPause;
        if (shouldPause)
            sounds.Pause(audioSourceWrapper);
        else
            sounds.Unpause(audioSourceWrapper);
    }
}
