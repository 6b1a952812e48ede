namespace Engine;

/// <summary>Tells the components of an object what happened to its collider.</summary>
internal static class Reports
{
    public static void Send<TListener, TNews>(Component collider, Component other, TNews news, Action<TListener, TNews> tell)
        where TListener : class
    {
        var components = collider.Owner.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            // An earlier listener may have switched one of them off.
            if (!collider.IsRunning || !other.IsRunning)
                return;
            var component = components[i];
            if (component is not TListener listener || !component.IsRunning)
                continue;
            try
            {
                tell(listener, news);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, component);
            }
        }
    }
}
