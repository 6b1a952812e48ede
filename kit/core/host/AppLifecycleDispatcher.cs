using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Hosting;

/// <inheritdoc cref="IAppLifecycleDispatcher"/>
public sealed class AppLifecycleDispatcher : IAppLifecycleDispatcher
{
    private readonly List<IAppLifecycleHandlerDescriptor> descriptors = [];
    private readonly List<IAppLifecycleHandlerDescriptor> descriptorsToAdd = [];
    private readonly List<IAppLifecycleHandlerDescriptor> descriptorsToRemove = [];
    private bool isSorted;
    private bool isInProgress;

    public int Count => descriptors.Count;

    /// <summary>A handler that is registered already keeps its place.</summary>
    public void Add(IAppLifecycleHandlerDescriptor descriptor)
    {
        if (isInProgress)
            descriptorsToAdd.Add(descriptor);
        else if (!Contains(descriptor.Handler))
        {
            descriptors.Add(descriptor);
            isSorted = false;
        }
    }

    public void Remove(IAppLifecycleHandlerDescriptor descriptor)
    {
        if (isInProgress)
            descriptorsToRemove.Add(descriptor);
        else if (descriptors.Remove(descriptor))
            isSorted = false;
    }

    public void Remove(IAppLifecycleHandler handler)
    {
        if (TryGetDescriptor(handler, out var descriptor))
            Remove(descriptor);
    }

    public bool Contains(IAppLifecycleHandlerDescriptor descriptor) => descriptors.Contains(descriptor);

    public bool Contains(IAppLifecycleHandler handler) => TryGetDescriptor(handler, out _);

    public bool TryGetDescriptor(IAppLifecycleHandler handler, [NotNullWhen(true)] out IAppLifecycleHandlerDescriptor? descriptor)
    {
        descriptor = descriptors.Find(candidate => ReferenceEquals(candidate.Handler, handler));
        return descriptor is not null;
    }

    /// <summary>An error ends the pass and comes out here; changes then wait for the end of the next pass.</summary>
    public void EnumerateForward(Action<IAppLifecycleHandler>? action)
    {
        if (action is null)
            return;
        BeginEnumerate();
        for (int i = 0; i < descriptors.Count; i++)
            action(descriptors[i].Handler);
        EndEnumerate();
    }

    /// <inheritdoc cref="EnumerateForward"/>
    public void EnumerateBackward(Action<IAppLifecycleHandler>? action)
    {
        if (action is null)
            return;
        BeginEnumerate();
        for (int i = descriptors.Count - 1; i >= 0; i--)
            action(descriptors[i].Handler);
        EndEnumerate();
    }

    /// <summary>Calls every handler, whatever the others do, and collects the errors.</summary>
    public void EnumerateBackwardSafely(Action<IAppLifecycleHandler>? action, List<Exception> errors)
    {
        if (action is null)
            return;
        EnumerateBackward(handler =>
        {
            try
            {
                action(handler);
            }
            catch (Exception error)
            {
                errors.Add(error);
            }
        });
    }

    /// <summary>For callers that make a pass of their own: from now on changes wait.</summary>
    public void BeginEnumerate()
    {
        isInProgress = true;
        if (isSorted)
            return;
        // Unlike the list's own sorting this keeps the order of equal ones.
        IAppLifecycleHandlerDescriptor[] sorted = [.. descriptors.Order(AppLifecycleHandlerDescriptorComparer.Instance)];
        descriptors.Clear();
        descriptors.AddRange(sorted);
        isSorted = true;
    }

    /// <summary>Makes the changes that were asked for meanwhile: what goes, and then what comes.</summary>
    public void EndEnumerate()
    {
        isInProgress = false;
        foreach (var descriptor in descriptorsToRemove)
            Remove(descriptor);
        foreach (var descriptor in descriptorsToAdd)
            Add(descriptor);
        descriptorsToRemove.Clear();
        descriptorsToAdd.Clear();
    }
}

internal sealed class AppLifecycleHandlerDescriptorComparer : IComparer<IAppLifecycleHandlerDescriptor>
{
    public static readonly AppLifecycleHandlerDescriptorComparer Instance = new();

    public int Compare(IAppLifecycleHandlerDescriptor? x, IAppLifecycleHandlerDescriptor? y)
    {
        if (x is null || y is null)
            return (x is null ? 0 : 1) - (y is null ? 0 : 1);
        return x.Layer != y.Layer ? y.Layer.CompareTo(x.Layer) : x.Order.CompareTo(y.Order);
    }
}
