using Quellan.Pipes;

/// <summary>Where several outlets are needed, whoever gets his is glad at once: he does not wait for the others.</summary>
public sealed partial class LevelSegment
{
    /// <summary>Over what the room is about. Smaller things below other outlets answer for themselves.</summary>
    [Authored]
    private BaseConnector? mainOutlet;

    private bool isMainServed;
    private bool isDecided;

    protected override void Update()
    {
        if (mainOutlet is null || isDecided)
            return;
        bool isServed = mainOutlet.IsPouring && finalConnectorsList[mainOutlet].Contains(mainOutlet.Liquid);
        if (isServed == isMainServed)
            return;
        isMainServed = isServed;
        LevelResultsController?.Please(isServed);
    }
}
