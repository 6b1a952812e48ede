using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>Copies some fields from one object to another of the same class.</summary>
internal delegate void FieldCopy(object from, object to, TreeCopy run);

/// <summary>Writes the code that copies a class's fields: a copied tree has thousands of them, too many for reflection.</summary>
internal static class FieldCopier
{
    private static readonly MethodInfo copyValue = typeof(ValueCopier).GetMethod(nameof(ValueCopier.Copy))!;

    public static FieldCopy Write(Type type, IEnumerable<FieldInfo> fields)
    {
        var method = new DynamicMethod($"Copy{type.Name}", null, [typeof(object), typeof(object), typeof(TreeCopy)], type.Module, skipVisibility: true);
        var code = method.GetILGenerator();
        var unwrap = type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass;
        foreach (var field in fields)
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(unwrap, type);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(unwrap, type);
            code.Emit(OpCodes.Ldfld, field);
            if (!ValueCopier.IsShared(field.FieldType))
            {
                code.Emit(OpCodes.Box, field.FieldType);
                code.Emit(OpCodes.Ldarg_2);
                code.Emit(OpCodes.Call, copyValue);
                code.Emit(OpCodes.Unbox_Any, field.FieldType);
            }
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<FieldCopy>();
    }
}
