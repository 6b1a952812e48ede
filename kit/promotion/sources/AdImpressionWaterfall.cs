using Modules.Corvex.Java;
using Modules.General;

namespace Modules.CrossPromo;

/// <summary>Promotions that wait for their turn.</summary>
public interface IAdImpressionQueue<T>
    where T : class, ICrossPromoAdData
{
    int Count { get; }

    T[]? Queue { get; }

    /// <summary>Nothing where the player has them all.</summary>
    T? GetNextItem();

    /// <summary>Takes other promotions, and goes on at about the same place.</summary>
    void RefreshQueue(IAdImpressionQueue<T> other);
}

/// <summary>Each in its turn, and again from the first; games that the player has already are left out.</summary>
public sealed class AdImpressionWaterfall<T>(IEnumerable<T>? items) : IAdImpressionQueue<T>
    where T : class, ICrossPromoAdData
{
    private int currentIndex = -1;

    public int Count => Queue?.Length ?? 0;

    public T[]? Queue { get; private set; } = items?.ToArray();

    public T? GetNextItem()
    {
        for (int installed = 0; installed < Count; installed++)
        {
            currentIndex = (currentIndex + 1) % Count;
            var item = Queue![currentIndex];
            if (item.DeepLink.Length == 0 || !CrossPromoUtils.IsApplicationInstalled(item.DeepLink))
                return item;
        }
        currentIndex = -1;
        return null;
    }

    public void RefreshQueue(IAdImpressionQueue<T> other)
    {
        Queue = other.Queue;
        currentIndex = Count == 0 ? -1 : currentIndex % Count;
    }
}

public static class CrossPromoUtils
{
    /// <summary>Whether the player has a game already.</summary>
    public static bool IsApplicationInstalled(string identifier)
    {
        if (string.IsNullOrEmpty(identifier))
            throw new ArgumentException("Which application?", nameof(identifier));
        NativeHost.Start();
        return new JavaClass("com.vantorel.crosspromo.CrossPromoUtils").CallStatic<bool>("isApplicationInstalled", identifier);
    }
}

/// <summary>A desktop does not know the store's games.</summary>
internal sealed class NativeApplications
{
    public bool isApplicationInstalled(string identifier) => false;
}
