/*
 * Finds character templates by skin, emotion settings by character type, and the goo model. The
 * skin tables hold links, and a template is resolved through its link when asked for: the asset
 * must be a SceneObject, from which the Character is taken. A skin without an entry is logged as
 * an error and gives null, while a link to another kind of asset gives null without a message.
 */
using Kvor.Services;

namespace Quellan.Data;

/// <summary>Who stands in the rooms.</summary>
public sealed class CharactersData : Asset
{
    [Authored] private Dictionary<PlumberSkinType, AssetLinkWrapper> plumberCharacters;
    [Authored] private Dictionary<SpeciallRoomSkinType, AssetLinkWrapper> speciallRoomCharacters;
    [Authored] private Dictionary<CharacterType, CharacterEmotionsSettings> charactersEmotions;

    /// <summary>What acid makes of somebody.</summary>
    [Authored] private AssetLinkWrapper? goo;

    /// <summary>The templates of everybody who has one.</summary>
    internal IEnumerable<Character> All =>
        plumberCharacters.Values.Concat(speciallRoomCharacters.Values).Select(static one => (one.link.GetAsset() as SceneObject)?.Get<Character>()).OfType<Character>();

    /// <summary>
    /// Skins.Known comes first, so the lookup and the logged error use the type it returns.
    /// </summary>
    public Character? GetCharacterTemplateByType(PlumberSkinType type) => Find(plumberCharacters, Skins.Known(type));

    public Character? GetCharacterTemplateByType(SpeciallRoomSkinType type) => Find(speciallRoomCharacters, type);

    /// <summary>The faces of a kind of people; null where it has none.</summary>
    public CharacterEmotionsSettings? GetEmotionSettingsByCharacter(CharacterType type) => charactersEmotions.GetValueOrDefault(type);

    public SceneObject? GetGooTemplate() => goo?.link.GetAsset() as SceneObject;

    private static Character? Find<T>(Dictionary<T, AssetLinkWrapper> characters, T type)
        where T : struct, Enum
    {
        if (characters.TryGetValue(type, out var wrapper))
            return (wrapper.link.GetAsset() as SceneObject)?.Get<Character>();
        Log.Error($"character {type} not presented in data");
        return null;
    }
}
