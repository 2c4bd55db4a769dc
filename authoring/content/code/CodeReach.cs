using System.Collections;
using System.IO.Hashing;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Authoring.Code;

/// <summary>
/// All code that a function may run, and all values that it was given: while they read the same, it gives the same result.
/// </summary>
public sealed class CodeReach
{
    /// <summary>By number: there are thousands in each of a thousand reaches.</summary>
    readonly BitArray methods = new(1 << 15), types = new(1 << 13);
    readonly HashSet<string> slots = [];
    readonly Dictionary<string, List<CodeMethod>> waiting = [];
    readonly Stack<CodeMethod> open = new();
    readonly XxHash128 values = new();
    readonly Dictionary<object, int> met = new(ReferenceEqualityComparer.Instance);
    UInt128 code;

    CodeReach()
    {
    }

    public static string KeyOf(params ReadOnlySpan<Delegate> functions)
    {
        var reach = new CodeReach();
        foreach (var function in functions)
            reach.Meet(function);
        reach.Follow();
        return reach.Key();
    }

    string Key()
    {
        values.Append(BitConverter.GetBytes(code));
        return Convert.ToHexStringLower(values.GetCurrentHash());
    }

    /// <summary>Whether it was not there yet. The order in which things are found says nothing, so their texts are summed up.</summary>
    bool Add(BitArray known, int number, byte[] text)
    {
        if (number >= known.Length)
            known.Length = 2 * number;
        if (known[number])
            return false;
        known[number] = true;
        code += BitConverter.ToUInt128(text);
        return true;
    }

    void Follow()
    {
        while (open.TryPop(out var method))
        {
            foreach (var type in method.Does.Makes)
                Make(type);
            foreach (var slot in method.Does.Slots)
                if (slots.Add(slot) && waiting.Remove(slot, out var there))
                    there.ForEach(Call);
            foreach (var next in method.Does.Calls)
                Call(next);
        }
    }

    /// <summary>
    /// What content takes from other content is counted by the build; and what makes content only ever asks the world
    /// for its time and its list of objects, so the code of the frame makes nothing different.
    /// </summary>
    static readonly HashSet<string?> Outside = [typeof(ContentBuild).FullName, typeof(World).FullName];

    void Call(CodeMethod method)
    {
        if (!Outside.Contains(method.Owner.Name) && Add(methods, method.Number, method.Text))
            open.Push(method);
    }

    void Make(CodeType type)
    {
        if (!Add(types, type.Number, type.Text))
            return;
        foreach (var method in type.Methods)
            if (method.Name == ".ctor")
                Call(method);
        foreach (var (method, slot) in type.Virtuals)
            if (slot is null || slots.Contains(slot))
                Call(method);
            else if (waiting.TryGetValue(slot, out var others))
                others.Add(method);
            else
                waiting.Add(slot, [method]);
        if (type.Base is { } parent)
            Make(parent);
        if (type.Codec is { } codec)
            Make(codec);
    }

    void Write(string text) => values.Append(Encoding.UTF8.GetBytes(text + "\n"));

    /// <summary>Notes a value and all that hangs on it.</summary>
    void Meet(object? value)
    {
        switch (value)
        {
            case null:
                Write("null");
                return;
            case string text:
                Write($"String {CodeFile.Anywhere(text)}");
                return;
            case decimal or Enum:
            case { } when value.GetType().IsPrimitive:
                Write($"{value.GetType().Name} {Invariant(value)}");
                return;
            case Type or MemberInfo:
                Write(value.ToString()!);
                return;
            case ContentList list:
                Write(list.Summary);
                return;
        }
        if (!value.GetType().IsValueType && !met.TryAdd(value, met.Count))
        {
            Write($"again {met[value]}");
            return;
        }
        if (value is Delegate function)
            MeetFunction(function);
        else if (value is IEnumerable many
            && (value is Array || value.GetType().Namespace?.StartsWith("System", StringComparison.Ordinal) == true))
            foreach (var item in many)
                Meet(item);
        else
            MeetFields(value);
        Write("end");
    }

    static string Invariant(object value)
        => value is IFormattable number ? number.ToString(null, System.Globalization.CultureInfo.InvariantCulture) : value.ToString()!;

    void MeetFunction(Delegate function)
    {
        foreach (var part in function.GetInvocationList())
        {
            if (CodeFile.Of(part.Method) is { } method)
            {
                Call(method);
                values.Append(method.Text);
            }
            Meet(part.Target);
        }
    }

    void MeetFields(object value)
    {
        Write(CodeFile.Lasting(value.GetType().ToString()));
        if (CodeFile.Of(value.GetType()) is { } type)
            Make(type);
        for (var at = value.GetType(); at is not null && at != typeof(object); at = at.BaseType)
            foreach (var field in FieldsOf(at))
                Meet(field.GetValue(value));
    }

    static readonly ConditionalWeakTable<Type, FieldInfo[]> Fields = [];

    static FieldInfo[] FieldsOf(Type type) => Fields.GetValue(
        type,
        static t => t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
}
