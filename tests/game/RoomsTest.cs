/*
 * Checks that classes of the game use only classes from their own storey or a lower one, apart
 * from a list of exceptions. FindHomes reads the source files to learn which folder declares each
 * class, and storeys ranks the folders. FindUsed then collects the types that a compiled class
 * names in its signatures, fields and method bodies, the last by walking the IL. Each upward use
 * becomes a line "user > used", and the sorted lines must equal the exceptions exactly, so an
 * exception that is no longer needed fails the test as well.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Kvor.Services;

namespace Tests.Game;

/// <summary>References go down inside the game, too.</summary>
public sealed partial class RoomsTest
{
    /// <summary>The lowest first. Settings and services know each other, and so do the town, its screens and what testers turn.</summary>
    private static readonly string[][] storeys = [["data", "services"], ["puzzle"], ["presentation"], ["levels"], ["town", "screens", "tuning"], ["flow"]];

    /// <summary>What the rules of the game force, and why.</summary>
    private static readonly Dictionary<string, string> exceptions = new()
    {
        ["AnalyticsController > ILevelService"] = "statistics tell of the level that runs",
        ["AnalyticsController > Level"] = "as above",
        ["CharactersData > Character"] = "settings say who is who",
        ["CharactersData > CharacterEmotionsSettings"] = "and with which face",
        ["Pet > LevelCollectible"] = "pets bring what is hidden in a level",
        ["PetController > LevelCollectible"] = "as above",
        ["PipeNetwork > ValveHandler"] = "a written network hangs on one wheel",
        ["PipesController > PinHandler"] = "what a rod opens changes the way of the liquid",
        ["PipesController > ValveHandler"] = "wheels turn pipes, and a restart turns them back",
    };

    /// <summary>
    /// Tells how to step over the operand of each instruction. The keys are opcode values as signed
    /// shorts, so those of two bytes are negative: FE 01 is -511.
    /// </summary>
    private static readonly Dictionary<short, OperandType> operands = typeof(OpCodes)
        .GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => code.Value, static code => code.OperandType);

    [Fact]
    public void Rooms_know_only_those_below_them()
    {
        // The index of the inner array is the rank, so rooms that share an array may use each
        // other.
        var storeyOf = storeys.SelectMany(static (rooms, storey) => rooms.Select(room => (room, storey))).ToDictionary();
        var homes = FindHomes();
        var upward = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var type in typeof(GameManager).Assembly.GetTypes())
        {
            // Lambdas and iterators are compiled into nested types, and Name leads those back to
            // the outermost class, so what they use counts for it.
            string user = Name(type);
            foreach (string used in FindUsed(type).Select(Name))
                if (Storey(user) < Storey(used))
                    upward.Add($"{user} > {used}");
        }
        Assert.Equal(exceptions.Keys.Order(StringComparer.Ordinal), upward);

        // Null if the class has no known home or its folder is not ranked. A comparison with null
        // is false, so such classes are never reported.
        int? Storey(string type) => homes.TryGetValue(type, out string? room) && storeyOf.TryGetValue(room, out int storey) ? storey : null;
    }

    /// <summary>The room of each class, by its file.</summary>
    private static Dictionary<string, string> FindHomes([CallerFilePath] string here = "")
    {
        // The compiler fills in the path of this source file. The first step up drops the file
        // name and the next two leave tests/game, so the sources must still lie where they were
        // compiled.
        string game = Path.GetFullPath(Path.Combine(here, "../../../game"));
        var homes = new Dictionary<string, string>();
        foreach (string room in Directory.GetDirectories(game))
            foreach (string file in Directory.EnumerateFiles(room, "*.cs", SearchOption.AllDirectories))
                foreach (Match match in Declaration.Matches(File.ReadAllText(file)))
                    homes[match.Groups[1].Value] = Path.GetFileName(room);
        return homes;
    }

    /// <summary>
    /// Matches only at the start of a line, so indented nested types are passed over. "public
    /// sealed class Pet" gives Pet, and "record struct Pet" does too, as leading words are skipped.
    /// </summary>
    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|interface|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration { get; }

    /// <summary>Of the class that stands in a file of its own.</summary>
    private static string Name(Type type) => type.DeclaringType is { } outer ? Name(outer) : type.Name.Split('`')[0];

    /// <summary>Enumerations are words, and free to all.</summary>
    private static IEnumerable<Type> FindUsed(Type type)
    {
        // Inherited members are left out, as they count for the class that declares them.
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var methods = type.GetMethods(all).Concat<MethodBase>(type.GetConstructors(all)).ToList();
        // An interface has no base type; the null is dropped by OfType at the end.
        var named = new List<Type?> { type.BaseType };
        named.AddRange(type.GetInterfaces());
        named.AddRange(type.GetFields(all).Select(static field => field.FieldType));
        named.AddRange(methods.SelectMany(static method => method.GetParameters()).Select(static parameter => parameter.ParameterType));
        named.AddRange(methods.OfType<MethodInfo>().Select(static method => method.ReturnType));
        // Takes the overload that reads method bodies. Property types need no step of their own,
        // since their accessors are methods.
        named.AddRange(methods.SelectMany(FindUsed));
        return named.OfType<Type>().SelectMany(Parts).Where(static one => !one.IsEnum && one.Assembly == typeof(GameManager).Assembly);
    }

    /// <summary>
    /// Takes arrays, references and generic types apart: a List of Level[] gives Level and the list
    /// type itself, so a class cannot hide inside a collection.
    /// </summary>
    private static IEnumerable<Type> Parts(Type type) =>
        type.HasElementType ? Parts(type.GetElementType()!) : type.IsGenericType ? type.GetGenericArguments().SelectMany(Parts).Append(type) : [type];

    private static IEnumerable<Type?> FindUsed(MethodBase method)
    {
        // Abstract and external methods have no body.
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code)
            yield break;
        for (int at = 0; at < code.Length;)
        {
            // At this point the position must be exactly on an opcode; one wrong operand length
            // below would make the rest of the body unreadable.
            short operation = code[at++];
            // FE is the first byte of the two-byte opcodes. Both bytes together form the key that
            // the table holds.
            if (operation == 0xFE)
                operation = (short)(0xFE00 | code[at++]);
            var operand = operands[operation];
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                // A token may stand for a type parameter, which can be resolved only with the
                // arguments of the class and the method. Constructors throw when asked for theirs,
                // hence the check.
                var own = method.IsGenericMethod ? method.GetGenericArguments() : null;
                var member = method.Module.ResolveMember(BitConverter.ToInt32(code, at), method.DeclaringType?.GetGenericArguments(), own);
                yield return member as Type ?? member?.DeclaringType;
                // In a call such as Get<Pet>() the declaring type says nothing of Pet; it stands
                // only among the type arguments.
                if (member is MethodInfo { IsGenericMethod: true } generic)
                    foreach (var argument in generic.GetGenericArguments())
                        yield return argument;
            }
            // A switch holds a count and then one jump of four bytes for each case: three cases
            // take 4 + 4 * 3 = 16 bytes. Tokens, strings, long jumps and short floats fall under
            // the default of 4.
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
