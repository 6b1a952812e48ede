using Modules.Corvex.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace UaMenu.V2;

/// <content>
/// Values that outlive a run: one file with an entry for each widget, by its id. They come back through the widgets' own setters,
/// so the game takes them as if the tester had set them again.
/// </content>
public sealed partial class DevContent
{
    public const string UaDataFilename = "ua_data.json";
    public const string UaDataVersionKey = "appVersion";

    /// <summary>A text that looks like a date is a text.</summary>
    private static readonly JsonSerializerSettings asWritten = new() { DateParseHandling = DateParseHandling.None };

    private static bool isSerializationEnabled;
    private static JsonSerializer? serializer;

    private JObject? serializedData;

    /// <summary>Widgets take their stored values when they are added, and the values are stored whenever the menu closes. Switch it on first.</summary>
    public static bool IsSerializationEnabled
    {
        get => isSerializationEnabled;
        set
        {
            isSerializationEnabled = value;
            if (value)
                Instance.LoadUaData();
        }
    }

    public static JsonSerializer Serializer =>
        serializer ??= JsonSerializer.Create(new JsonSerializerSettings { Converters = { new ColorConverter(), new VectorConverter() } });

    public static string GetUaDataPath() => Path.Combine(Folders.PersistentData, UaDataFilename);

    /// <summary>For the button: stores all values now.</summary>
    public void SaveData() => SaveUaData();

    /// <summary>For the button: brings all stored values back.</summary>
    public void LoadData()
    {
        LoadUaData();
        // A value that comes back may add or remove widgets.
        foreach (var widget in widgets.ToArray())
            if (widget.ShouldBeSerialized)
                PopulateWidget(widget);
    }

    /// <summary>Reads the file. Widgets that are there already keep their values.</summary>
    public void LoadUaData()
    {
        serializedData = Read();
        if (serializedData[UaDataVersionKey] is { } version && $"{version}" != Application.Version)
            serializedData = [];
    }

    /// <summary>Gives a widget what is stored for it.</summary>
    public void PopulateWidget(WidgetModel widget)
    {
        if (widget.id is null || serializedData?[widget.id] is not { } entry)
            return;
        try
        {
            widget.Populate(entry);
            widget.OnDataPopulated();
        }
        catch (Exception fault)
        {
            Log.Warning($"The stored values of '{widget.id}' do not fit: {fault}", this);
        }
    }

    /// <summary>Writes the file. Where a value cannot be written, the last file stays.</summary>
    public void SaveUaData()
    {
        var data = new JObject { [UaDataVersionKey] = Application.Version };
        foreach (var widget in widgets)
            if (widget.ShouldBeSerialized)
                data.Add(widget.id!, JObject.FromObject(widget, Serializer));
        // Beside it first: a run that ends while it writes must not leave half a file.
        string path = GetUaDataPath();
        Directory.CreateDirectory(Folders.PersistentData);
        File.WriteAllText(path + ".new", data.ToString(Formatting.Indented));
        File.Move(path + ".new", path, overwrite: true);
    }

    private static JObject Read()
    {
        string path = GetUaDataPath();
        if (!File.Exists(path))
            return [];
        try
        {
            return JsonConvert.DeserializeObject<JObject>(File.ReadAllText(path), asWritten) ?? [];
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error("UA data is malformed");
            return [];
        }
    }

    private void SaveUnwatched(bool isFocused)
    {
        if (!isFocused && isSerializationEnabled)
            SaveUaData();
    }
}
