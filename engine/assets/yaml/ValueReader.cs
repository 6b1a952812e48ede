using System.Reflection;

namespace Engine;

/// <summary>Makes values of any type out of what a content file says. Faults are collected, so that all of a file are told at once.</summary>
/// <param name="from">The object that carries the values: references are sought from there. Null in settings.</param>
internal sealed class ValueReader(List<ContentFault> faults, SceneObject? from = null)
{
    /// <summary>Does one piece of reading; when it fails, the others go on.</summary>
    public void Try(ContentNode node, Action read)
    {
        int before = faults.Count;
        try
        {
            read();
        }
        catch (ContentFault fault)
        {
            // What is built several times fails several times.
            if (!faults.Exists(one => one.Message == fault.Message))
                faults.Add(fault);
        }
        catch (Exception fault)
        {
            // Out of wrong values comes only a second complaint.
            if (faults.Count > before)
                return;
            var reason = (fault as TargetInvocationException)?.InnerException ?? fault;
            faults.Add(new ContentFault(node, reason.Message) { IsSecond = reason is SecondFault });
        }
    }

    public object? Read(ContentNode node, Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return node.IsEmpty ? null : Read(node, inner);
        if (Scalars.Knows(type))
            return Scalars.Read(node, type);
        if (ListReader.For(type) is { } readList)
            return readList(node, this);
        if (node.Text is not null && node.Tag is null && (type.IsInterface || typeof(EngineObject).IsAssignableFrom(type)))
            return node.IsEmpty ? null : References.Find(node, type, from);
        return Make(node, type);
    }

    /// <summary>Fills in the authored fields of something; those that are not written keep the class's own values.</summary>
    /// <param name="takeOther">Is asked about keys that are no field.</param>
    public void Fill(object target, ContentNode node, Func<ContentNode, ContentNode, bool>? takeOther = null)
    {
        var type = target.GetType();
        var fields = AuthoredFields.Of(type);
        if (!node.IsEmpty && node.Entries is null)
            throw new ContentFault(node, $"The fields of {type.Name} are expected here.");
        foreach (var (key, value) in node.Entries ?? [])
            Try(value, () =>
            {
                if (Array.Find(fields, field => field.Key == key.Text) is { } field)
                    field.Info.SetValue(target, Limited(value, Read(value, field.Info.FieldType), field));
                else if (takeOther?.Invoke(key, value) != true)
                    throw new ContentFault(key, $"{type.Name} has no field '{key.Text}'.{Similar.Hint(key.Text ?? "", fields.Select(static field => field.Key))}");
            });
        foreach (var field in fields)
            if (field.IsRequired && field.Info.GetValue(target) is null)
                Complete(target, field, node);
        (target as IAuthored)?.AfterLoading();
    }

    private static object? Limited(ContentNode node, object? value, AuthoredField field) =>
        value is int number && number > field.Most ? throw new ContentFault(node, $"'{field.Key}' is {field.Most} at most, not {number}.") : value;

    /// <summary>Lists that are left out are empty. Other references that the class counts on must be written.</summary>
    private void Complete(object target, AuthoredField field, ContentNode node)
    {
        if (ListReader.For(field.Info.FieldType) is { } readList)
            field.Info.SetValue(target, readList(null, this));
        else if (node.Find(field.Key) is not { IsEmpty: false })
            faults.Add(new ContentFault(node, $"{target.GetType().Name} needs '{field.Key}' ({field.Info.FieldType.Name})."));
    }

    private object? Make(ContentNode node, Type type)
    {
        var made = ContentClass.For(node, type);
        if (made.ReadForm is { } readForm)
            return readForm(new ContentValue(node, this));
        object value = made.New();
        Fill(value, node);
        if (value is not IRecipe recipe)
            return value;
        return faults.Count == 0 ? recipe.Make() : null;
    }
}
