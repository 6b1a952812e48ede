namespace Engine;

/// <summary>Tells the components of an object what has happened to it.</summary>
internal static class Reports
{
    /// <param name="one">Two that met: as soon as a listener has switched one of them off, the rest need not hear of it.</param>
    /// <param name="other">The second of them.</param>
    public static void Send<TListener, TNews>(SceneObject target, TNews news, Action<TListener, TNews> tell, Component? one = null, Component? other = null)
        where TListener : class
    {
        // Listeners add and remove components: these are the ones that were there.
        var components = Lifecycle.BorrowList();
        components.AddRange(target.ComponentList);
        foreach (var component in components)
        {
            if (one is { IsRunning: false } || other is { IsRunning: false })
                break;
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
        Lifecycle.GiveBack(components);
    }
}
