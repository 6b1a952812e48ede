using Quellan.Pipes;

/// <summary>Where several outlets are needed, whoever gets his is glad at once: he does not wait for the others.</summary>
public sealed partial class LevelSegment
{
    /// <summary>Over what the room is about. Smaller things below other outlets answer for themselves.</summary>
    [Authored] private BaseConnector? mainOutlet;

    private bool isMainServed;
    private int served;
    private bool isDecided;

    protected override void Update()
    {
        if (mainOutlet is null || isDecided)
            return;
        int before = served;
        served = 0;
        foreach (var (outlet, accepted) in finalConnectorsList)
            if (outlet.IsPouring && accepted.Contains(outlet.Liquid))
                served++;
        bool isServed = mainOutlet.IsPouring && finalConnectorsList[mainOutlet].Contains(mainOutlet.Liquid);
        if (isServed != isMainServed)
            LevelResultsController?.Please(isMainServed = isServed);
        // One of two is done: a short clap, and worry again.
        else if (served > before)
            SegmentCharactersState?.Please(isPleased: true, isForGood: isServed);
    }
}
