namespace Modules.UiKit;

/// <summary>The key of a screen. A plain text will do wherever one is asked for.</summary>
public sealed record ScreenDefinition(string? ScreenType) : IContentForm<ScreenDefinition>
{
    public static implicit operator ScreenDefinition(string? type) => new(type);

    public static implicit operator string?(ScreenDefinition? definition) => definition?.ScreenType;

    public static ScreenDefinition Read(ContentValue value) => new(value.As<string>());

    public override string ToString() => ScreenType ?? "";
}

/// <summary>The key of a popup. A plain text will do wherever one is asked for.</summary>
public sealed record PopupDefinition(string? PopupType) : IContentForm<PopupDefinition>
{
    public static implicit operator PopupDefinition(string? type) => new(type);

    public static implicit operator string?(PopupDefinition? definition) => definition?.PopupType;

    public static PopupDefinition Read(ContentValue value) => new(value.As<string>());

    public override string ToString() => PopupType ?? "";
}
