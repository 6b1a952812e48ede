using Kvor.Services;

/// <summary>Whoever is touched while he waits is glad about it, and says so. The guard sleeps on.</summary>
public partial class LevelSegmentBase
{
    [Service] private IInputService input;

    protected override void Enabled() => input.OnPointerDown += Input_OnPointerDown;

    protected override void Disabled() => input.OnPointerDown -= Input_OnPointerDown;

    private void Input_OnPointerDown(PointerEvent pointer)
    {
        foreach (var info in CharacterSpawner?.CharacterInfos ?? [])
            if (info.role != RoleInLevel.Security && info.character is { } character && character.Exists() && character.IsTouched(pointer))
                SegmentCharactersState!.Startle(info.role, CharactersState.StartLevelPet);
    }
}
