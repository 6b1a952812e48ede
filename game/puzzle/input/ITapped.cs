namespace Quellan.Pipes;

/// <summary>A thing of the puzzle that reacts to a tap. Its collider lies on the layer of its kind.</summary>
public interface ITapped
{
    void OnFingerTouch();
}

/// <summary>One that is also turned by a sweep around it.</summary>
public interface ISwiped : ITapped
{
    /// <param name="crossProduct">Its z tells which way round: below 0 it is clockwise.</param>
    void OnDragTouch(Vector3 crossProduct);
}
