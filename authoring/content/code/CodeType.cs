using System.IO.Hashing;
using System.Reflection;
using System.Reflection.Metadata;
using System.Text;

namespace Authoring.Code;

/// <summary>A compiled type, with the methods that others call without naming it.</summary>
sealed class CodeType(CodeFile file, TypeDefinitionHandle handle)
{
    static int count;

    readonly TypeDefinition definition = file.Data.GetTypeDefinition(handle);
    readonly Lazy<CodeType?> parent = new(() => file.Owner(file.Data.GetTypeDefinition(handle).BaseType));
    readonly Lazy<CodeType?> codec = new(() => FindCodec(file, handle));

    /// <summary>Small and its own, for sets.</summary>
    public int Number { get; } = Interlocked.Increment(ref count);

    public string Name => field ??= CodeFile.Lasting(file.NameOf(handle));

    public CodeMethod[] Methods => field ??= [.. definition.GetMethods().Select(file.Method)];

    /// <summary>What sets the static fields.</summary>
    public CodeMethod? Start => Methods.FirstOrDefault(static m => m.Name == ".cctor");

    /// <summary>Whether that runs only when a static field is read.</summary>
    public bool StartsLate => definition.Attributes.HasFlag(TypeAttributes.BeforeFieldInit);

    /// <summary>Changes with the names that may be written into the content: of what an object holds, or of an enum's values.</summary>
    public byte[] Text => field ??= XxHash128.Hash(Encoding.UTF8.GetBytes($"{Name}: {Fields}"));

    string Fields => string.Join(' ', definition.GetFields().Select(file.Data.GetFieldDefinition)
        .Where(static f => f.Attributes.HasFlag(FieldAttributes.Literal) || !f.Attributes.HasFlag(FieldAttributes.Static))
        .Select(f => file.Data.GetString(f.Name)));

    public CodeType? Base => parent.Value;

    /// <summary>Who saves its objects, where they don't do it by their fields.</summary>
    public CodeType? Codec => codec.Value;

    static CodeType? FindCodec(CodeFile file, TypeDefinitionHandle handle)
    {
        foreach (var attribute in file.Data.GetTypeDefinition(handle).GetCustomAttributes().Select(file.Data.GetCustomAttribute))
            if (file.Owner(attribute.Constructor)?.Name == typeof(SavedByAttribute).FullName)
            {
                var value = file.Data.GetBlobReader(attribute.Value);
                value.ReadUInt16();
                return file.Type(value.ReadSerializedString()!);
            }
        return null;
    }

    public bool IsComponent => Name == typeof(Component).FullName || Base is { IsComponent: true };

    /// <summary>
    /// The virtual methods, with the name by which our own code calls them; without one, anybody may call them at any time.
    /// </summary>
    public (CodeMethod Method, string? Slot)[] Virtuals => field ??=
        [.. from method in Methods where method.IsVirtual let first = FirstOf(method) where !IsHook(method, first) select (
            method, IsOwn(method, first) ? SlotOf(method) : null)];

    public static string SlotOf(CodeMethod method) => method.Name[(method.Name.LastIndexOf('.') + 1)..];

    /// <summary>The type that has a virtual method first; null when it isn't ours.</summary>
    CodeType? FirstOf(CodeMethod method)
    {
        for (var at = method.BeginsSlot ? this : Base; at is not null; at = at.Base)
            if (at.Methods.Any(m => m.Name == method.Name && m.BeginsSlot))
                return at;
        return null;
    }

    /// <summary>Content is made of drafts, which no hook of a component hears of.</summary>
    static bool IsHook(CodeMethod method, CodeType? first) => !method.BeginsSlot && first?.Name == typeof(Component).FullName;

    bool IsOwn(CodeMethod method, CodeType? first)
        => first is not null
            && (!method.BeginsSlot || method.IsAbstract
                || definition.GetInterfaceImplementations().All(
                    i => file.Owner(file.Data.GetInterfaceImplementation(i).Interface) is not null));
}
