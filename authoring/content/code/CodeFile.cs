/*
 * Opens our compiled assemblies from the program's folder and gives out their methods and types,
 * one lasting object for each metadata row. The static Of methods lead from a name or a reflection
 * object to the cached file, and from there to Method or Type. Read walks a method's instructions,
 * adds them to a hash and reports each reference to its caller. The caches are shared between
 * threads, so each is filled in a way that lets the first result stand.
 */
using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Authoring.Code;

/// <summary>A compiled assembly, read for what its methods do and what they call.</summary>
sealed class CodeFile
{
    /// <summary>
    /// GetOrAdd may run its factory twice in a race; the Lazy makes sure that the file is still
    /// opened only once. A null answer is kept as well.
    /// </summary>
    static readonly ConcurrentDictionary<string, Lazy<CodeFile?>> Files = new();
    /// <summary>
    /// Operand kinds by opcode: Short for those of one byte, Long by the second byte of those that
    /// begin with 0xFE.
    /// </summary>
    static readonly OperandType[] Short = new OperandType[256], Long = new OperandType[256];

    readonly PEReader image;
    readonly CodeMethod?[] methods;
    readonly CodeType?[] types;
    readonly ConcurrentDictionary<int, CodeReference> references = [];
    readonly Lazy<Dictionary<string, TypeDefinitionHandle>> names;

    static CodeFile()
    {
        // For example, ldstr (0x72) fills Short[0x72], while ceq (0xFE01) is cut to its low byte
        // and fills Long[0x01].
        foreach (var field in typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static))
            if (field.GetValue(null) is OpCode code)
                (code.Size == 1 ? Short : Long)[(byte)code.Value] = code.OperandType;
    }

    CodeFile(string name)
    {
        // The whole image is loaded at once, so later reads don't go back to the file.
        image = new PEReader(File.OpenRead(FileOf(name)), PEStreamOptions.PrefetchEntireImage);
        Data = image.GetMetadataReader();
        // Metadata rows count from 1, so slot 0 stays empty.
        methods = new CodeMethod?[Data.MethodDefinitions.Count + 1];
        types = new CodeType?[Data.TypeDefinitions.Count + 1];
        // Without the path hash, file-local types from two files of the same name can end up with
        // one name. The first is kept, where ToDictionary alone would throw.
        names = new(() => Data.TypeDefinitions.DistinctBy(NameOf).ToDictionary(NameOf));
    }

    /// <summary>
    /// Reads from memory that the image owns, so the image must stay undisposed while this is in
    /// use.
    /// </summary>
    public MetadataReader Data { get; }

    /// <summary>Null for the assemblies of others, which change with their version.</summary>
    public static CodeFile? Of(string assembly)
        => Files.GetOrAdd(assembly, static name => new(
            () => name.StartsWith("Mewkin.", StringComparison.Ordinal) && File.Exists(FileOf(name)) ? new CodeFile(name) : null)).Value;

    /// <summary>
    /// A constructed generic carries the token of its definition, so all its instances lead to one
    /// CodeMethod. Null when the assembly isn't ours.
    /// </summary>
    public static CodeMethod? Of(MethodBase method)
        => Of(method.Module.Assembly.GetName().Name!)?.Method((MethodDefinitionHandle)MetadataTokens.EntityHandle(method.MetadataToken));

    public static CodeType? Of(Type type)
        => Of(type.Assembly.GetName().Name!)?.Type((TypeDefinitionHandle)MetadataTokens.EntityHandle(type.MetadataToken));

    static string FileOf(string assembly) => Path.Combine(AppContext.BaseDirectory, assembly + ".dll");

    /// <summary>Always the same one, whoever asks first.</summary>
    public CodeMethod Method(MethodDefinitionHandle handle)
    {
        ref var place = ref methods[MetadataTokens.GetRowNumber(handle)];
        // CompareExchange returns null to the thread that stored its object, which then reads the
        // slot, and the earlier object to one that came late. A late one's own object is dropped,
        // so the constructor must not have lasting effects.
        return place ?? Interlocked.CompareExchange(ref place, new CodeMethod(this, handle), null) ?? place;
    }

    public CodeType Type(TypeDefinitionHandle handle)
    {
        ref var place = ref types[MetadataTokens.GetRowNumber(handle)];
        return place ?? Interlocked.CompareExchange(ref place, new CodeType(this, handle), null) ?? place;
    }

    /// <summary>The type that a name in this file means, or to which what it means belongs; null when it isn't ours.</summary>
    public CodeType? Owner(EntityHandle name) => name.IsNil ? null : CodeReference.Read(this, MetadataTokens.GetToken(name)).Owner;

    /// <summary>
    /// Expects the form that NameOf gives, with + before nested types.
    /// </summary>
    public CodeType? Type(string name) => names.Value.TryGetValue(name, out var handle) ? Type(handle) : null;

    /// <summary>
    /// Nested types have no namespace of their own in metadata, so it comes from the outermost
    /// type. A type outside any namespace begins with a dot.
    /// </summary>
    public string NameOf(TypeDefinitionHandle handle)
    {
        var type = Data.GetTypeDefinition(handle);
        var name = AnywhereName(Data.GetString(type.Name));
        return type.GetDeclaringType() is { IsNil: false } outer ? $"{NameOf(outer)}+{name}" : $"{Data.GetString(type.Namespace)}.{name}";
    }

    /// <summary>A text that may name one of our files, as it reads in every working copy.</summary>
    public static string Anywhere(string text) => text.StartsWith(Sources, StringComparison.Ordinal) ? text[Sources.Length..] : text;

    static readonly string Sources = SourceFolder();

    /// <summary>
    /// The compiler fills in this file's path, and the length of its known end is cut off:
    /// "/work/authoring/content/code/CodeFile.cs" leaves "/work/". If the file moves, the text here
    /// must change with it.
    /// </summary>
    static string SourceFolder([CallerFilePath] string file = "") => file[..^"authoring/content/code/CodeFile.cs".Length];

    /// <summary>Types that only their file knows carry a hash of its path: "&lt;File&gt;F", 64 digits, "__Name".</summary>
    public static string AnywhereName(string name)
        => name.StartsWith('<') && name.IndexOf(">F", StringComparison.Ordinal) is > 0 and var end
            && name.IndexOf("__", end, StringComparison.Ordinal) == end + 66
            ? name.Remove(end + 1, 65)
            : name;

    /// <summary>Names that the compiler makes up count on; the numbers in them say nothing.</summary>
    public static string Lasting(string name) => name.Contains('<') ? name.TrimEnd("0123456789_|`".ToCharArray()) : name;

    /// <summary>Goes through the instructions: their text becomes part of the hash, and what they refer to is told.</summary>
    public void Read(MethodDefinitionHandle handle, XxHash128 text, Action<ILOpCode, CodeReference> refers)
    {
        var address = Data.GetMethodDefinition(handle).RelativeVirtualAddress;
        // Abstract and extern methods have no body and add nothing to the hash.
        if (address == 0)
            return;
        var code = image.GetMethodBody(address).GetILReader();
        while (code.RemainingBytes > 0)
        {
            var start = code.Offset;
            int value = code.ReadByte();
            var operand = value == 0xFE ? Long[value = code.ReadByte()] : Short[value];
            // Puts the prefix back, so that ceq counts as 0xFE01 and isn't taken for break, which
            // is 0x01.
            if (code.Offset - start == 2)
                value |= 0xFE00;
            text.Append(MemoryMarshal.AsBytes(new ReadOnlySpan<int>(in value)));
            if (operand is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType
                or OperandType.InlineString)
            {
                // A token holds a row number, which can shift when unrelated code changes. The
                // hash therefore gets the reference's text instead.
                var reference = Reference(code.ReadInt32());
                text.Append(reference.Text);
                refers((ILOpCode)value, reference);
                continue;
            }
            // Sizes must be exact, or operand bytes would be read as the next opcodes. A switch
            // stores its number of targets first: 3 targets mean 12 more bytes.
            var size = operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 * code.ReadInt32(),
                _ => 4,
            };
            text.Append(code.ReadBytes(size));
        }
    }

    /// <summary>
    /// Tokens mean something only within their own assembly, hence a cache for each file.
    /// </summary>
    CodeReference Reference(int token) => references.GetOrAdd(token, static (token, file) => CodeReference.Read(file, token), this);
}
