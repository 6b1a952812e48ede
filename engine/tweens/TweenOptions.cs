namespace Engine;

/// <summary>Options of a tween, such as <c>Delayed(0.5f)</c>. Set them before its first update; only actions and tags may come later.</summary>
public static class TweenOptions
{
    extension<T>(T tween)
        where T : Tween
    {
        /// <summary>Begins some seconds later. The value from which it starts is read then.</summary>
        public T Delayed(float seconds)
        {
            if (!tween.IsWaiting)
                throw new InvalidOperationException($"{tween} has begun: it cannot be delayed any more.");
            tween.Delay = Math.Max(0, seconds);
            return tween;
        }

        public T Eased(Easing easing)
        {
            tween.Easing = easing;
            return tween;
        }

        /// <summary>Repeats it: so many times in all, or without end. An endless one never completes.</summary>
        public T Loops(int count = Tween.Endless, LoopKind kind = LoopKind.FromStart)
        {
            if (count < 0 && tween.Sequence is { } sequence)
                throw new InvalidOperationException(
                    $"{tween} stands in {sequence}, where nothing can repeat without end. Repeat the sequence."
                );
            tween.LoopCount = count == 0 ? 1 : count;
            tween.LoopKind = kind;
            return tween;
        }

        /// <summary>Runs after animators and late updates.</summary>
        public T Late()
        {
            tween.Phase = TweenPhase.Late;
            return tween;
        }

        /// <summary>On real time, whatever the time scale; delayed calls do so anyway.</summary>
        public T Unscaled(bool unscaled = true)
        {
            tween.IsUnscaled = unscaled;
            return tween;
        }

        /// <summary>A name by which <see cref="Tweens"/> finds it: any object, text or list.</summary>
        public T Tag(object? tag)
        {
            tween.Tag = tag;
            return tween;
        }

        /// <summary>Counts as a tween of another thing than the one that it animates.</summary>
        public T For(object? target)
        {
            tween.Target = target;
            return tween;
        }

        /// <summary>When this thing is destroyed, the tween goes without a word.</summary>
        public T EndsWith(EngineObject? owner)
        {
            tween.Owner = owner;
            return tween;
        }

        // ---- one action for each occasion: another one replaces it, none clears it.

        /// <summary>When its delay is over.</summary>
        public T OnStart(Action? action)
        {
            tween.Started = action;
            return tween;
        }

        /// <summary>After every change of the value.</summary>
        public T OnUpdate(Action? action)
        {
            tween.Updated = action;
            return tween;
        }

        /// <summary>After the end value was written. It may restart the tween.</summary>
        public T OnComplete(Action? action)
        {
            tween.Completed = action;
            return tween;
        }

        /// <summary>When somebody ends it early; also after <see cref="TweenControls.Complete"/>.</summary>
        public T OnKill(Action? action)
        {
            tween.Killed = action;
            return tween;
        }
    }
}
