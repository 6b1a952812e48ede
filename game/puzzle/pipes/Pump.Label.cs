/*
 * Celebrate calls ShowLabel for an accepted liquid; one renderer serves every pop, so place, tilt,
 * size and word are set anew each time.
 */
using Modules.General;
using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>The word that pops up beside a tank that is glad.</summary>
public sealed partial class Pump
{
    private static readonly Dictionary<Direction, Vector3> shifts = new()
    {
        [Direction.Down] = new(0, -6, -2),
        [Direction.Up] = new(0, 6, -2),
        [Direction.Right] = new(6, 0, -2),
        [Direction.Left] = new(-6, 0, -2),
    };

    /// <summary>
    /// Must be a key of shifts: None has no entry there, and the lookup would throw.
    /// </summary>
    [Authored] private Direction pumpDirection = Direction.Right;
    [Authored] private SpriteRenderer wowSpriteRenderer;

    /// <summary>On which side of the tank its label pops up.</summary>
    public enum Direction
    {
        None = 0,
        Down = 1,
        Up = 2,
        Right = 3,
        Left = 4,
    }

    private void ShowLabel()
    {
        var label = wowSpriteRenderer.Transform;
        // A pop still under way would go on scaling the label and switch it off too early.
        Tweens.Kill(label);
        label.Position = Transform.Position + shifts[pumpDirection];
        label.WorldAngles = new Vector3(0, 0, Chance.Between(-30, 30));
        label.LocalScale = Vector3.Zero;
        wowSpriteRenderer.Sprite = DataHub.Instance.PipesData.FinalLabels.RandomObject();
        label.Owner.IsActive = true;
        // It grows for 0.5 s, begins to shrink at 1 s and is switched off at 1.5 s.
        label
            .ScaleTo(Chance.Between(1.2f, 1.3f), 0.5f, Ease.OutBounce)
            .With(label.ScaleTo(0, 0.5f, Ease.Linear).Delayed(1))
            .Then(() => label.Owner.IsActive = false)
            .EndsWith(this);
    }
}
