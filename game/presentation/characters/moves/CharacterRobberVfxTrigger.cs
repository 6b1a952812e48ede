/// <summary>Money flies out of the robber's sack when his clip says so.</summary>
public sealed class CharacterRobberVfxTrigger : Component
{
    [Authored] private ParticleEffect[] moneySystems;

    public void PlayMoneyVfx()
    {
        foreach (var system in moneySystems)
            system.Play();
    }
}
