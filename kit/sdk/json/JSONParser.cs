using System.Collections;
using System.Globalization;
using System.Text;

namespace Modules.General;

/// <summary>Reads JSON for a requested type. Malformed text yields nothing, and ends promptly whatever it holds.</summary>
public sealed class JSONParser
{
    /// <summary>Deeper than anything the kit stores; without a limit a text of brackets would overflow the stack.</summary>
    internal const int DeepestNesting = 200;

    private const string WORD_BREAK = "{}[],:\"";
    private const NumberStyles Decimal = NumberStyles.Float | NumberStyles.AllowThousands;

    private readonly string json;
    private int place;
    private int depth;

    private JSONParser(string json) => this.json = json;

    /// <summary>What a value can begin with, and what can stand in its place.</summary>
    private enum TOKEN
    {
        NONE = 0,
        CURLY_OPEN = 1,
        CURLY_CLOSE = 2,
        SQUARED_OPEN = 3,
        SQUARED_CLOSE = 4,
        COLON = 5,
        COMMA = 6,
        STRING = 7,
        NUMBER = 8,
        TRUE = 9,
        FALSE = 10,
        NULL = 11,
    }

    /// <summary>The next character that is no white space, or 0 at the end.</summary>
    private char Next
    {
        get
        {
            while (place < json.Length && char.IsWhiteSpace(json[place]))
                place++;
            return place < json.Length ? json[place] : '\0';
        }
    }

    public static object? Parse(string text, Type type)
    {
        try
        {
            return new JSONParser(text).Value(type);
        }
        catch (Malformed)
        {
            return null;
        }
    }

    private object? Value(Type type)
    {
        if (++depth > DeepestNesting)
            throw new Malformed();
        type = Nullable.GetUnderlyingType(type) ?? type;
        object? value = Next != 'n' && Json.JsonConverters.TryGetValue(type, out var converter) ? Converted(converter) : NextToken() switch
        {
            TOKEN.CURLY_OPEN when type == typeof(object) => Map(typeof(Dictionary<string, object?>)),
            TOKEN.CURLY_OPEN when type.IsGenericType && typeof(IDictionary).IsAssignableFrom(type) => Map(type),
            TOKEN.CURLY_OPEN => Object(type),
            TOKEN.SQUARED_OPEN => List(type),
            TOKEN.STRING => Text(type),
            TOKEN.NUMBER => Number(type),
            TOKEN.TRUE => true,
            TOKEN.FALSE => false,
            TOKEN.NULL => null,
            _ => throw new Malformed(),
        };
        depth--;
        return value;
    }

    /// <summary>Words are taken, all else is only looked at.</summary>
    private TOKEN NextToken() =>
        Next switch
        {
            '{' => TOKEN.CURLY_OPEN,
            '}' => TOKEN.CURLY_CLOSE,
            '[' => TOKEN.SQUARED_OPEN,
            ']' => TOKEN.SQUARED_CLOSE,
            ':' => TOKEN.COLON,
            ',' => TOKEN.COMMA,
            '"' => TOKEN.STRING,
            '-' or (>= '0' and <= '9') => TOKEN.NUMBER,
            _ => Word() switch
            {
                "true" => TOKEN.TRUE,
                "false" => TOKEN.FALSE,
                "null" => TOKEN.NULL,
                _ => TOKEN.NONE,
            },
        };

    /// <summary>Not every value says what it is, and key frames of curves never do: the requested type counts.</summary>
    private object Converted(JSONCustomConverter converter)
    {
        object read = Map(typeof(Dictionary<string, object?>));
        return read is IDictionary ? converter.Deserialize(read) : read;
    }

    private object Map(Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var (keyType, valueType) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
        Take('{');
        while (GoesOn('}'))
        {
            var key = Value(keyType) ?? throw new Malformed();
            Take(':');
            if (!keyType.IsInstanceOfType(key))
                key = Convert.ChangeType(key, keyType, CultureInfo.InvariantCulture);
            map[key] = Value(valueType);
        }
        return map is IDictionary<string, object?> untyped
            && untyped.TryGetValue("__type", out var name)
            && name is string known
            && Json.JsonConvertersString.TryGetValue(known, out var converter)
            ? converter.Deserialize(map)
            : map;
    }

    private object Object(Type type)
    {
        var made = Activator.CreateInstance(type)!;
        var members = JsonMembers.Of(type);
        Take('{');
        while (GoesOn('}'))
        {
            if (Next != '"')
                throw new Malformed();
            string name = (string)Text(typeof(string));
            Take(':');
            bool isKnown = members.TryFind(name, out var memberType);
            var value = Value(memberType);
            if (isKnown && value is not null && (memberType == typeof(object) || (Nullable.GetUnderlyingType(memberType) ?? memberType) == value.GetType()))
                members.Set(made, name, value);
        }
        return made;
    }

    private IList List(Type type)
    {
        var elementType = type.IsGenericType ? type.GetGenericArguments()[0] : type.GetElementType() ?? typeof(object);
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(elementType))!;
        Take('[');
        while (GoesOn(']'))
            list.Add(Value(elementType));
        if (type.IsGenericType)
            return list;
        var array = Array.CreateInstance(elementType, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    private object Text(Type type)
    {
        var text = new StringBuilder();
        Take('"');
        while (place < json.Length && json[place] != '"')
        {
            char letter = json[place++];
            if (letter != '\\')
                text.Append(letter);
            else if (place < json.Length)
                Escaped(text, json[place++]);
        }
        // A text that never ends does so with the input.
        place = Math.Min(place + 1, json.Length);
        return type.IsEnum ? Enum.Parse(type, text.ToString())
            : type == typeof(Guid) ? Guid.Parse(text.ToString())
            : type == typeof(char) && text.Length == 1 ? text[0]
            : text.ToString();
    }

    private void Escaped(StringBuilder text, char letter)
    {
        if (letter == 'u')
        {
            if (place + 4 > json.Length || !ushort.TryParse(json.AsSpan(place, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code))
                throw new Malformed();
            text.Append((char)code);
            place += 4;
        }
        else if ("\"\\/bfnrt".IndexOf(letter) is >= 0 and int index)
        {
            text.Append("\"\\/\b\f\n\r\t"[index]);
        }
    }

    /// <summary>A number that does not fit reads as 0.</summary>
    private object Number(Type type)
    {
        string word = Word();
        if (type.IsEnum)
            return Enum.ToObject(type, Parse<int>(word));
        return Type.GetTypeCode(type) switch
        {
            // As an object from the start: otherwise all of them would become the widest kind.
            TypeCode.Int32 => (object)Parse<int>(word),
            TypeCode.UInt32 => Parse<uint>(word),
            TypeCode.Int64 => Parse<long>(word),
            TypeCode.UInt64 => Parse<ulong>(word),
            TypeCode.Byte => Parse<byte>(word),
            TypeCode.SByte => Parse<sbyte>(word),
            TypeCode.Int16 => Parse<short>(word),
            TypeCode.UInt16 => Parse<ushort>(word),
            TypeCode.Decimal => Parse<decimal>(word, Decimal),
            TypeCode.Single => Parse<float>(word, Decimal),
            TypeCode.Double => Parse<double>(word, Decimal),
            _ => word.Contains('.') ? (object)Parse<float>(word, Decimal) : Parse<int>(word),
        };
    }

    private static T Parse<T>(string word, NumberStyles style = NumberStyles.Integer)
        where T : struct, INumber<T> => T.TryParse(word, style, CultureInfo.InvariantCulture, out var number) ? number : default;

    /// <summary>Passes over commas; false, when the closing bracket was taken.</summary>
    private bool GoesOn(char close)
    {
        while (Next == ',')
            place++;
        if (Next != close)
            return true;
        place++;
        return false;
    }

    private void Take(char expected)
    {
        if (Next != expected)
            throw new Malformed();
        place++;
    }

    private string Word()
    {
        _ = Next;
        int start = place;
        while (place < json.Length && !char.IsWhiteSpace(json[place]) && !WORD_BREAK.Contains(json[place]))
            place++;
        return json[start..place];
    }

    private sealed class Malformed : Exception;
}
