using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Modules.General;

/// <summary>Grows and shrinks an array that a variable holds.</summary>
public static class ArrayHelper
{
    public static T AddArrayElement<T>([NotNull] ref T[]? array, T elToAdd)
    {
        array = [.. array ?? [], elToAdd];
        return elToAdd;
    }

    public static T AddArrayElement<T>([NotNull] ref T[]? array)
        where T : new() => AddArrayElement(ref array, new T());

    public static void DeleteArrayElement<T>(ref T[] array, int index)
    {
        if (index < 0 || index >= array.Length)
            CustomDebug.LogWarning("invalid index in DeleteArrayElement: " + index.ToString(CultureInfo.InvariantCulture));
        array = array.RemoveAt(index);
    }
}
