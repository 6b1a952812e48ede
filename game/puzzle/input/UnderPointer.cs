using Utils;

namespace Quellan.Pipes;

/// <summary>Things of the world under a pixel of the screen, as the game's camera sees it.</summary>
internal static class UnderPointer
{
    extension(IHitTestProvider provider)
    {
        /// <summary>The nearest of this kind, on one layer, that is wanted.</summary>
        public T? FindUnder<T>(Vector2 screen, int layer, Predicate<T>? isWanted = null)
            where T : class
        {
            foreach (var hit in provider.Cast(GameManager.Instance!.GameCamera.ScreenToRay(screen), layer))
                if (hit.Collider.GetAbove<T>() is { } found && isWanted?.Invoke(found) != false)
                    return found;
            return null;
        }

        /// <summary>The same among 2-D colliders.</summary>
        public T? FindFlatUnder<T>(Vector2 screen, int layer)
            where T : class
        {
            foreach (var hit in provider.Cast2D(GameManager.Instance!.GameCamera.ScreenToRay(screen), layer))
                if (hit.Collider.GetAbove<T>() is { } found)
                    return found;
            return null;
        }
    }
}
