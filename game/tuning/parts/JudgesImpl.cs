using UaMenu.V2;

namespace Kvor.Tuning;

public sealed class JudgesImpl : IJudges, IWidgetsCreator
{
    /// <summary>-1 for none.</summary>
    public int CustomSillyItemId { get; set; } = -1;

    public void CreateWidgets(DevContent devContent, int tabIndex) =>
        devContent.AddWidget(
            new IntInputModel
            {
                id = "judges.silly_item",
                Label = "Id прикольного предмета у одного из судей",
                Placeholder = "-1 : выключено, 0 и больше : номер",
                Value = -1,
                onChange = item => CustomSillyItemId = item,
            },
            tabIndex
        );

    public bool TryGetSillyItemId(out int itemId)
    {
        itemId = CustomSillyItemId;
        return itemId >= 0;
    }
}
