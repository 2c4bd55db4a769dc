using System.IO.Hashing;
using System.Reflection;
using System.Reflection.Metadata;
using System.Text;

namespace Authoring.Code;

/// <summary>A compiled method: what it does as a hash, and what it sets in motion.</summary>
sealed class CodeMethod(CodeFile file, MethodDefinitionHandle handle)
{
    /// <param name="Text">Its own instructions.</param>
    /// <param name="Lambdas">The code that stands within it, in order.</param>
    /// <param name="Calls">Whose code runs too.</param>
    /// <param name="Makes">Types that there may be objects of from here on.</param>
    /// <param name="Slots">Virtual methods that are called, by name.</param>
    public sealed record Deeds(byte[] Text, CodeMethod[] Lambdas, CodeMethod[] Calls, CodeType[] Makes, string[] Slots);

    static int count;

    readonly MethodDefinition definition = file.Data.GetMethodDefinition(handle);

    /// <summary>Small and its own, for sets.</summary>
    public int Number { get; } = Interlocked.Increment(ref count);

    public string Name { get; } = file.Data.GetString(file.Data.GetMethodDefinition(handle).Name);
    public CodeType Owner => field ??= file.Type(definition.GetDeclaringType());
    public string FullName => $"{Owner.Name}::{CodeFile.Lasting(Name)}";
    public bool IsVirtual => definition.Attributes.HasFlag(MethodAttributes.Virtual);
    public bool IsAbstract => definition.Attributes.HasFlag(MethodAttributes.Abstract);
    public bool IsStatic => definition.Attributes.HasFlag(MethodAttributes.Static);
    public bool BeginsSlot => definition.Attributes.HasFlag(MethodAttributes.NewSlot);

    /// <summary>Read once: all reaches begin with the same methods, at the same time.</summary>
    public Deeds Does
    {
        get
        {
            if (field is null)
                lock (this)
                    field ??= Read();
            return field;
        }
    }

    /// <summary>
    /// Changes when the method does something else. The lambdas in it have no lasting names, so what they do counts here.
    /// </summary>
    public byte[] Text => field ??= TextWithin([]);

    byte[] TextWithin(Stack<CodeMethod> others)
    {
        if (Does.Lambdas.Length == 0 || others.Contains(this))
            return Does.Text;
        others.Push(this);
        var whole = new XxHash128();
        whole.Append(Does.Text);
        foreach (var lambda in Does.Lambdas)
            whole.Append(lambda.TextWithin(others));
        others.Pop();
        return whole.GetCurrentHash();
    }

    Deeds Read()
    {
        var own = new XxHash128();
        own.Append(Encoding.UTF8.GetBytes(FullName));
        var lambdas = new List<CodeMethod>();
        var (calls, makes, slots) = (new HashSet<CodeMethod>(), new HashSet<CodeType>(), new HashSet<string>());
        file.Read(handle, own, (code, reference) =>
        {
            if (code is ILOpCode.Ldsfld or ILOpCode.Ldsflda && reference.Owner?.Start is { } start)
                calls.Add(start);
            foreach (var method in reference.Methods)
            {
                // What a button calls in the game is saved by its name.
                if (code is ILOpCode.Ldftn or ILOpCode.Ldvirtftn && !method.IsStatic && method.Owner.IsComponent
                    && !method.Name.Contains('<'))
                    continue;
                calls.Add(method);
                if (method.Name.Contains('<'))
                    lambdas.Add(method);
                if (method.IsVirtual)
                    slots.Add(CodeType.SlotOf(method));
                if (!method.Owner.StartsLate && method.Owner.Start is { } before)
                    calls.Add(before);
            }
            makes.UnionWith(code is ILOpCode.Ldtoken or ILOpCode.Constrained ? reference.Types : reference.Given);
            if (code == ILOpCode.Newobj && reference.Owner is { } made)
                makes.Add(made);
        });
        return new Deeds(own.GetCurrentHash(), [.. lambdas], [.. calls], [.. makes], [.. slots]);
    }
}
