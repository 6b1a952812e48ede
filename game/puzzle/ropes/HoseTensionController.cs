using Kvor.Services;

namespace Quellan.Pipes;

/// <summary>Notices when a hose is pulled to its full length: then it creaks and trembles.</summary>
public sealed class HoseTensionController(HoseSoundHandler soundHandler, ElasticRopeController ropeController, float hoseMaxLength, ISoundsService sounds)
{
    /// <summary>The player shall feel it before the head stops.</summary>
    private const float Warning = 0.2f;

    private readonly float maxHoseLength = hoseMaxLength - Warning;
    private bool isHoseMaxTensionReached;

    public bool IsHoseMaxTensionReached
    {
        get => isHoseMaxTensionReached;
        set
        {
            if (value == isHoseMaxTensionReached)
                return;
            isHoseMaxTensionReached = value;
            soundHandler.ShouldSignalHoseMaxLengthReached = value;
            ropeController.SetTensionTweenState(value);
            if (value)
                sounds.Play("gofra_collision");
        }
    }

    /// <param name="currentLength">How far the head is from the hose's root.</param>
    public void UpdateHoseLength(float currentLength) => IsHoseMaxTensionReached = currentLength >= maxHoseLength;
}
