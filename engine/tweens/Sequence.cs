namespace Engine;

/// <summary>
/// Tweens and calls that follow each other or run together, with one time for all. Its parts obey only the sequence.
/// Where it loops there and back, calls and completions come only on the way there.
/// </summary>
public sealed class Sequence : Tween
{
    private readonly List<Part> parts = [];
    private bool hasBegun;
    private double length;
    private int loopsDone;

    public Sequence() { }

    /// <summary>A tween that is followed by others: what was said of it holds for all.</summary>
    internal Sequence(Tween first)
    {
        (Target, Tag, Owner, Phase, IsUnscaled) = (first.Target, first.Tag, first.Owner, first.Phase, first.IsUnscaled);
        if (first.IsPaused)
            SetPause(true);
        Add(first, Place.After);
    }

    internal override double Length
    {
        get
        {
            // Until it begins, delays and loops of the parts may still be set.
            if (!hasBegun)
                Arrange();
            return length;
        }
    }

    internal override int LoopsDone => loopsDone;

    private bool IsGoingBack => LoopKind == LoopKind.ThereAndBack && loopsDone % 2 != 0;

    private protected override double NextMoment => loopsDone * length + (NextPart() is { } part ? part.Due : length);

    internal void Add(Tween tween, Place place, double at = 0)
    {
        if (hasBegun)
            throw new InvalidOperationException($"{this} has begun: nothing can be added to it. Make another sequence.");
        if (tween == this || tween.Sequence is not null || !tween.IsAlive || !tween.IsWaiting)
            throw new InvalidOperationException($"{tween} has begun or stands in a sequence already, and cannot be added to {this}.");
        if (tween.IsEndless)
            throw new InvalidOperationException(
                $"{tween} repeats without end, so nothing could follow it in {this}. Repeat the whole sequence."
            );
        tween.Sequence = this;
        parts.Add(new Part(tween, place, at));
    }

    private protected override void Begin()
    {
        if (hasBegun)
            return;
        Arrange();
        SortParts();
        hasBegun = true;
        foreach (var part in parts)
            if (part.Tween.Easing.IsDefault)
                part.Tween.Easing = Easing;
    }

    private protected override void RunMoment()
    {
        if (NextPart() is { } part)
        {
            part.Tween.RunDue();
            return;
        }
        bool startsAgain = LoopKind == LoopKind.FromStart && loopsDone + 1 != LoopCount;
        if (startsAgain || IsGoingBack)
            ResetParts();
        loopsDone++;
        if (loopsDone == LoopCount)
            Finish();
    }

    private protected override void Display(double time)
    {
        if (IsGoingBack)
        {
            PutParts(time);
            return;
        }
        foreach (var part in parts)
            part.Tween.Show(time - loopsDone * length - part.Start);
    }

    private protected override void Jump(double time)
    {
        loopsDone = length > 0 ? (int)(time / length) : 0;
        if (!IsEndless)
            loopsDone = Math.Min(loopsDone, LoopCount - 1);
        PutParts(time);
    }

    /// <summary>Shows a time of the loop that runs. Rounding must not put it into another: its calls would come twice.</summary>
    private void PutParts(double time)
    {
        time = Math.Clamp(time - loopsDone * length, 0, length);
        if (IsGoingBack)
            time = length - time;
        ResetParts();
        foreach (var part in parts)
            if (part.Start <= time)
                part.Tween.Put(time - part.Start);
    }

    private protected override void TakeBack()
    {
        ResetParts();
        loopsDone = 0;
    }

    /// <summary>Later parts first, so that things stand in the end as they did before the first.</summary>
    private void ResetParts()
    {
        for (int i = parts.Count - 1; i >= 0; i--)
            parts[i].Tween.Reset();
    }

    /// <summary>The part in which something happens next; of several at one time the first.</summary>
    private Part? NextPart()
    {
        if (IsGoingBack)
            return null;
        Part? next = null;
        foreach (var part in parts)
            if (!part.Tween.IsOver && (next is null || part.Due < next.Due - Hair))
                next = part;
        return next;
    }

    /// <summary>Gives each part its start.</summary>
    private void Arrange()
    {
        double previous = 0;
        length = 0;
        foreach (var part in parts)
        {
            previous = part.Start = part.Place switch
            {
                Place.After => length,
                Place.With => previous,
                _ => part.At,
            };
            length = Math.Max(length, part.Start + part.Tween.FullLength);
        }
    }

    /// <summary>By their starts; those that start together stay as they were added.</summary>
    private void SortParts()
    {
        for (int i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            int place = i;
            for (; place > 0 && parts[place - 1].Start > part.Start; place--)
                parts[place] = parts[place - 1];
            parts[place] = part;
        }
    }

    internal enum Place
    {
        After,
        With,
        At,
    }

    private sealed class Part(Tween tween, Place place, double at)
    {
        public Tween Tween => tween;
        public Place Place => place;
        public double At => at;
        public double Start { get; set; }
        public double Due => Start + tween.Due;
    }
}
