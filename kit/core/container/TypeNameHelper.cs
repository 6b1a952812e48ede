using System.Text;

namespace Modules.Corvex.Ioc;

/// <summary>Types as a programmer writes them, for messages: <c>Game.Shelf&lt;int, string&gt;[]</c>.</summary>
public static class TypeNameHelper
{
    private static readonly Dictionary<Type, string> keywords = new()
    {
        [typeof(void)] = "void",
        [typeof(bool)] = "bool",
        [typeof(byte)] = "byte",
        [typeof(char)] = "char",
        [typeof(decimal)] = "decimal",
        [typeof(double)] = "double",
        [typeof(float)] = "float",
        [typeof(int)] = "int",
        [typeof(long)] = "long",
        [typeof(object)] = "object",
        [typeof(sbyte)] = "sbyte",
        [typeof(short)] = "short",
        [typeof(string)] = "string",
        [typeof(uint)] = "uint",
        [typeof(ulong)] = "ulong",
        [typeof(ushort)] = "ushort",
    };

    public static string GetTypeDisplayName(Type type, bool fullName = true, bool includeGenericParameterNames = false)
    {
        var writer = new Writer(new StringBuilder(), fullName, includeGenericParameterNames);
        writer.Write(type);
        return writer.Text.ToString();
    }

    /// <summary>The name of the object's class; nothing for nothing.</summary>
    public static string? GetTypeDisplayName(object? item, bool fullName = true) =>
        item is null ? null : GetTypeDisplayName(item.GetType(), fullName);

    public static string GetTypeDisplayName<T>() => GetTypeDisplayName(typeof(T));

    private readonly record struct Writer(StringBuilder Text, bool FullNames, bool ParameterNames)
    {
        public void Write(Type type)
        {
            if (type.IsGenericType)
            {
                var arguments = type.GetGenericArguments();
                WriteGeneric(type, arguments, arguments.Length);
            }
            else if (type.IsArray)
                WriteArray(type);
            else if (keywords.TryGetValue(type, out string? keyword))
                Text.Append(keyword);
            else if (!type.IsGenericParameter)
                Text.Append(FullNames ? type.FullName : type.Name);
            else if (ParameterNames)
                Text.Append(type.Name);
        }

        private void WriteArray(Type type)
        {
            var innermost = type;
            while (innermost.IsArray)
                innermost = innermost.GetElementType()!;
            Write(innermost);
            for (var level = type; level.IsArray; level = level.GetElementType()!)
                Text.Append('[').Append(',', level.GetArrayRank() - 1).Append(']');
        }

        /// <param name="arguments">Those of the innermost type: a nested type carries its outer types' arguments first.</param>
        /// <param name="count">How many of them belong to this type and those around it.</param>
        private void WriteGeneric(Type type, Type[] arguments, int count)
        {
            int outerCount = type.DeclaringType?.GetGenericArguments().Length ?? 0;
            if (FullNames && type.DeclaringType is { } outer)
            {
                WriteGeneric(outer, arguments, outerCount);
                Text.Append('+');
            }
            else if (FullNames && !string.IsNullOrEmpty(type.Namespace))
                Text.Append(type.Namespace).Append('.');

            int arity = type.Name.IndexOf('`');
            if (arity <= 0)
            {
                Text.Append(type.Name);
                return;
            }
            Text.Append(type.Name, 0, arity).Append('<');
            for (int i = outerCount; i < count; i++)
            {
                if (i > outerCount)
                    Text.Append(ParameterNames || !arguments[i].IsGenericParameter ? ", " : ",");
                Write(arguments[i]);
            }
            Text.Append('>');
        }
    }
}
