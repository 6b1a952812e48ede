namespace UaMenu.V2;

/// <summary>A row that unfolds.</summary>
internal static class Folding
{
    extension(WidgetView view)
    {
        /// <summary>Shows the part that may be hidden, and makes room for it in the list.</summary>
        public void Unfold(SceneObject part, float height, bool isOpen)
        {
            part.IsActive = isOpen;
            if (view.Transform is CanvasRect row)
                row.Height = height;
        }
    }
}
