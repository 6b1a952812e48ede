/*
 * Carries the values of one reminder for the older library and offers a builder that fills them in
 * by chained calls. The builder's setters change one private object, and Build checks it and hands
 * out a copy. Only Build checks anything: a NotificationData made directly may lack its key, id or
 * title.
 */
namespace Modules.Notification.Obsolete;

/// <summary>A reminder as the older library knows it.</summary>
public sealed class NotificationData
{
    public NotificationData() { }

    /// <summary>
    /// A new property must be added here too, or Build loses it.
    /// </summary>
    public NotificationData(NotificationData other) =>
        (Key, Id, Title, Description, FireDate, DaysRepeat, CustomViewFactoryClassName) =
            (other.Key, other.Id, other.Title, other.Description, other.FireDate, other.DaysRepeat, other.CustomViewFactoryClassName);

    /// <summary>Reminders with the same one are cancelled together.</summary>
    public string? Key { get; set; }

    public string? Id { get; set; }

    public string? Title { get; set; }

    public string? Description { get; set; }

    public DateTime FireDate { get; set; }

    /// <summary>
    /// Zero in a directly made object; the builder begins with 1.
    /// </summary>
    public int DaysRepeat { get; set; }

    /// <summary>A native class that draws it; nothing for the usual look.</summary>
    public string? CustomViewFactoryClassName { get; set; }
}

/// <summary>Writes a reminder as one sentence.</summary>
public sealed class NotificationDataBuilder
{
    private readonly NotificationData data = new() { DaysRepeat = 1 };

    public NotificationDataBuilder SetKey(string key) => With(() => data.Key = key);

    public NotificationDataBuilder SetId(string id) => With(() => data.Id = id);

    public NotificationDataBuilder SetTitle(string title) => With(() => data.Title = title);

    public NotificationDataBuilder SetDescription(string description) => With(() => data.Description = description);

    public NotificationDataBuilder SetFireDate(DateTime fireDate) => With(() => data.FireDate = fireDate);

    public NotificationDataBuilder SetDaysRepeat(int daysRepeat) => With(() => data.DaysRepeat = daysRepeat);

    public NotificationDataBuilder SetCustomViewFactoryClassName(string className) => With(() => data.CustomViewFactoryClassName = className);

    /// <exception cref="ArgumentException">It names the first thing that is missing.</exception>
    public NotificationData Build()
    {
        // Checked in this order, so with key and title both missing the exception names Key.
        // Description and date may stay unset.
        foreach (var (name, value) in (ReadOnlySpan<(string, string?)>)[("Key", data.Key), ("Id", data.Id), ("Title", data.Title)])
            if (string.IsNullOrEmpty(value))
                throw new ArgumentException("A reminder needs it.", name);
        // The copy lets the builder go on to another reminder without changing the one already
        // handed out.
        return new NotificationData(data);
    }

    private NotificationDataBuilder With(Action set)
    {
        set();
        return this;
    }
}
