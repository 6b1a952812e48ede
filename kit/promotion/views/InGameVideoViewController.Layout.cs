namespace Modules.CrossPromo;

// Remote tests say how the window looks at each placement.
public sealed partial class InGameVideoViewController
{
    private void Arrange()
    {
        if (Data?.crossPromoInGameSettings.GetValueOrDefault(placement) is not { } data)
        {
            CrossPromoDebug.Log($"InGamePlacementData is null for placement: {placement}");
            return;
        }
        view.Size = data.windowSize;
        view.LocalAngles = new Vector3(0, 0, data.windowRotation);
        if (!float.IsPositiveInfinity(data.windowPosition.X) && !float.IsPositiveInfinity(data.windowPosition.Y))
            view.AnchoredPosition = data.windowPosition;
        content.SetOffsets(data.windowOffsetMin, data.windowOffsetMax);
        header.Height = data.headerHeight;
        footer.Height = data.footerHeight;
        playButtonTransform.Size = data.buttonSize;
        headerBack.Color = ColorOf(data.headerColor);
        footerBack.Color = ColorOf(data.footerColor);
        buttonImage.Color = ColorOf(data.buttonColor);
        background.Color = ColorOf(data.backgroundColor);
        Write(title, data.header);
        Write(appNameText, data.footer);
        Write(playButtonText, data.buttonText);
    }

    private static void Write(Label label, CrossPromoTextData style)
    {
        (label.Size, label.Color, label.Alignment) = (style.size, ColorOf(style.color), style.alignment);
        if (style.text.Length > 0)
            label.Text = style.text;
    }

    /// <summary>As web pages write it: "#FFF", "#FFFFFF80" or "white".</summary>
    private static Color ColorOf(string text)
    {
        if (text.StartsWith('#') && Color.TryParse(text, out var color))
            return color;
        if (System.Drawing.Color.FromName(text) is { IsKnownColor: true, IsSystemColor: false } named)
            return new ColorBytes(named.R, named.G, named.B, named.A);
        CrossPromoDebug.Log($"'{text}' cannot be converted to a color.");
        return Color.Clear;
    }
}
