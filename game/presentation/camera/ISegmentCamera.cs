/// <summary>A camera that a segment brings along. It shows the segment in its own way before the player may begin.</summary>
public interface ISegmentCamera
{
    /// <param name="withAnnouncer">A picture was announced before: the first one takes its time.</param>
    /// <param name="finishAction">Runs when the first movement is done.</param>
    void SetCameraStartMovementSettings(bool withAnnouncer, Action finishAction);
}
