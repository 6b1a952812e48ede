using Kvor.Services;

namespace Quellan.Game;

/// <summary>The stars of a level. Lost ones stay as dark places.</summary>
public sealed class StarRow : Component
{
    [Service] private ISoundsService sounds;

    private static readonly string[] notes = ["star_mini_01", "star_mini_02", "star_mini_03"];

    [Authored]
    private List<SceneObject> stars;

    /// <summary>Those that are to be seen.</summary>
    public int Count => stars.Count(static star => star.IsActive);

    /// <summary>They come in one after another, each with its own note.</summary>
    public void Land(int count, float delay)
    {
        Put(0);
        for (int i = 0; i < Math.Min(count, stars.Count); i++)
        {
            var star = stars[i].Transform;
            string note = notes[i % notes.Length];
            star.PopUp(delay + i * 0.25f).OnStart(() => sounds.Play(note));
        }
    }

    /// <summary>At once.</summary>
    public void Put(int count)
    {
        for (int i = 0; i < stars.Count; i++)
        {
            Tweens.Kill(stars[i].Transform);
            stars[i].Transform.LocalScale = Vector3.One;
            stars[i].IsActive = i < count;
        }
    }

    /// <summary>Those that are too many drop out.</summary>
    public void Lose(int left)
    {
        for (int i = left; i < stars.Count; i++)
        {
            var star = stars[i];
            if (star.IsActive)
                star.ScaleTo(1.2f, 0.12f, Ease.OutQuad).Then().ScaleTo(0, 0.25f, Ease.InCubic).Then(() => star.IsActive = false).Unscaled().EndsWith(this);
        }
    }
}
