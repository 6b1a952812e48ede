using System.Collections;
using System.Globalization;
using System.Text;

namespace Modules.General;

/// <summary>Writes JSON without any white space.</summary>
public sealed class JSONSerializer
{
    private readonly StringBuilder builder = new();
    private int depth;

    private JSONSerializer() { }

    /// <summary>Enumerations by name instead of number, for the next call only.</summary>
    public static bool SerializeEnumAsString { get; set; }

    public static string Serialize(object? obj)
    {
        try
        {
            var writer = new JSONSerializer();
            writer.Value(obj);
            return writer.builder.ToString();
        }
        finally
        {
            SerializeEnumAsString = false;
        }
    }

    private void Value(object? value)
    {
        if (++depth > JSONParser.DeepestNesting)
            throw new InvalidOperationException($"{value} cannot be written: it lies {depth} levels deep, or holds itself.");
        while (value is not null && Json.JsonConverters.TryGetValue(value.GetType(), out var converter))
            value = converter.Serialize(value);
        switch (value)
        {
            case null:
                builder.Append("null");
                break;
            case string text:
                Text(text);
                break;
            case bool truth:
                builder.Append(truth ? "true" : "false");
                break;
            case IDictionary map:
                Map(map);
                break;
            case IList list:
                List(list);
                break;
            case char letter:
                Text(letter.ToString());
                break;
            case float number:
                builder.Append(number.ToString("R", CultureInfo.InvariantCulture));
                break;
            case double or decimal:
                builder.Append(Convert.ToDouble(value, CultureInfo.InvariantCulture).ToString("R", CultureInfo.InvariantCulture));
                break;
            case Enum choice when SerializeEnumAsString:
                Text(choice.ToString());
                break;
            case Enum choice:
                builder.Append((int)(object)choice);
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong:
                builder.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            case Guid id:
                Text(id.ToString());
                break;
            default:
                Object(value);
                break;
        }
        depth--;
    }

    private void List(IList list)
    {
        builder.Append('[');
        for (int i = 0; i < list.Count; i++)
        {
            if (i > 0)
                builder.Append(',');
            Value(list[i]);
        }
        builder.Append(']');
    }

    private void Map(IDictionary map)
    {
        char before = '{';
        foreach (DictionaryEntry pair in map)
            before = Pair(before, pair.Key, pair.Value);
        builder.Append(before == '{' ? "{}" : "}");
    }

    private void Object(object owner)
    {
        char before = '{';
        foreach (var (name, value) in JsonMembers.Of(owner.GetType()).ValuesOf(owner))
            if (value is not null)
                before = Pair(before, name, value);
        builder.Append(before == '{' ? "{}" : "}");
    }

    private char Pair(char before, object key, object? value)
    {
        builder.Append(before);
        Value(key);
        builder.Append(':');
        Value(value);
        return ',';
    }

    private void Text(string text)
    {
        builder.Append('"');
        foreach (char letter in text)
            _ = letter switch
            {
                '"' => builder.Append("\\\""),
                '\\' => builder.Append("\\\\"),
                '\b' => builder.Append("\\b"),
                '\f' => builder.Append("\\f"),
                '\n' => builder.Append("\\n"),
                '\r' => builder.Append("\\r"),
                '\t' => builder.Append("\\t"),
                >= ' ' and <= '~' => builder.Append(letter),
                _ => builder.Append(CultureInfo.InvariantCulture, $"\\u{(int)letter:x4}"),
            };
        builder.Append('"');
    }
}
