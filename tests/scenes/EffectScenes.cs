namespace Scenes;

/// <summary>Effects made of particles.</summary>
public sealed class EffectScenes : SceneBook
{
    private static readonly string[] common = ["Stars", "Drops", "Dust", "Smoke", "Bubbles", "Glints", "Hearts", "Flames", "Foam", "Splash", "Confetti", "Coins"];

    /// <summary>The common ones, such as smoke, flames and confetti, again and again.</summary>
    public IEnumerable<SceneStep> ParticleEffects()
    {
        Camera();
        var effects = new List<ParticleEffect>();
        for (int i = 0; i < common.Length; i++)
        {
            var place = new Vector3(i % 3 * 7.4f - 7.4f, 14 - i / 3 * 9.4f, 0);
            effects.Add(Assets.Load<ParticleEffect>($"Effects/{common[i]}")!.Copy(place, Quaternion.Identity));
            Name(common[i].ToUpperInvariant(), place - new Vector3(0, 4, 0));
        }
        for (int i = 0; i < 3; i++)
        {
            yield return Watch("they play", 1.6f);
            yield return Do("once more", () => effects.ForEach(static effect => effect.Play()));
        }
        yield return Do("stop them", () => effects.ForEach(static effect => effect.Stop()));
        yield return Until("the last particle is gone", () => !effects.Exists(static effect => effect.IsAlive()), 4);
    }

    private static void Camera()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -60);
        (camera.Backdrop, camera.BackColor, camera.BottomColor) = (Backdrop.Gradient, Color.Parse("#A99BEA"), Color.Parse("#8E7FD6"));
    }

    private static void Name(string text, Vector3 place)
    {
        var label = new SceneObject(text).Add<Label>();
        (label.Text, label.Size) = (text, 44);
        (label.Transform.Position, label.Transform.LocalScale) = (place, new Vector3(1 / 48f));
    }
}
