namespace Scenes;

/// <summary>Animations that call code on their way.</summary>
public sealed class AnimatorScenes : SceneBook
{
    /// <summary>A chest opens and closes. When its lid arrives, the animation calls code that throws coins or dust.</summary>
    public IEnumerable<SceneStep> ClipEvents()
    {
        Stage.Camera();
        var (animator, listener) = PutChest("Scenes/Chest");
        yield return Watch("something knocks from inside", 1.2f);
        yield return Do("open it", () => animator.SetTrigger("open"));
        yield return Until("the lid is up", () => listener.Heard == "ShotStart ShotEnd ", 1);
        yield return Watch("it stays open", 0.6f);
        yield return Do("close it", () => animator.SetTrigger("close"));
        yield return Until("the lid is down", () => listener.Heard == "ShotStart ShotEnd Set ", 1);

        yield return Do("take it away", animator.Owner.Destroy);
        (_, listener) = PutChest("Scenes/OpenChest");
        yield return Until("the next one opens as soon as it comes", () => listener.Heard == "ShotStart ShotEnd ", 1);
        yield return Watch("it stays open", 0.6f);
    }

    private static (Animator Animator, Listener Listener) PutChest(string name)
    {
        var chest = Assets.Load<SceneObject>(name)!.Copy();
        chest.Transform.LocalScale = new Vector3(2.4f);
        chest.Transform.Position = new Vector3(0, -6, 0);
        return (chest.Get<Animator>()!, chest.Add<Listener>());
    }

    /// <summary>Clip events call methods by name.</summary>
    private sealed class Listener : Component
    {
        public string Heard { get; private set; } = "";

        private void ShotStart() => Heard += "ShotStart ";

        private void ShotEnd()
        {
            Heard += "ShotEnd ";
            Show("Effects/Coins", height: 3);
        }

        private void Set()
        {
            Heard += "Set ";
            Show("Effects/Dust", height: 0);
        }

        private void Show(string effect, float height) => Assets.Load<ParticleEffect>(effect)!.Copy(Transform).Transform.LocalPosition = new Vector3(0, height, -3);
    }
}
