namespace Kvor.Gui;

/// <summary>How things of the interface come in.</summary>
internal static class Popping
{
    extension(Component thing)
    {
        /// <summary>Jumps out of nothing, a little too large, after a delay on real time.</summary>
        public Tween PopUp(float delay = 0)
        {
            thing.Owner.IsActive = true;
            Tweens.Kill(thing.Transform);
            thing.Transform.LocalScale = Vector3.Zero;
            return thing.ScaleTo(1, 0.3f, Ease.OutBack).Delayed(delay).Unscaled().EndsWith(thing);
        }
    }
}
