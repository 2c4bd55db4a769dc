using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Game.Tests;

/// <summary>Which file of a program uses what, as the compiler saw it: read from the program and its symbols.</summary>
sealed class CompiledReferences
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static
        | BindingFlags.Instance;

    /// <summary>Marks where a type without code, such as an interface, is written.</summary>
    static readonly Guid typeDocuments = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");

    static readonly Dictionary<int, OperandType> operands = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => (int)(ushort)code.Value, static code => code.OperandType);

    readonly Assembly program;
    readonly Dictionary<int, string> fileOf = [];
    readonly Dictionary<Type, string[]> filesOf = [];

    public CompiledReferences(Assembly program)
    {
        this.program = program;
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(program.Location, ".pdb")));
        var reader = symbols.GetMetadataReader();
        string NameOf(DocumentHandle file) => reader.GetString(reader.GetDocument(file).Name);
        foreach (var handle in reader.MethodDebugInformation)
            if (reader.GetMethodDebugInformation(handle) is { SequencePointsBlob.IsNil: false } method)
                fileOf[MetadataTokens.GetToken(handle.ToDefinitionHandle())] = NameOf(
                    method.Document.IsNil ? method.GetSequencePoints().First().Document : method.Document);
        foreach (var note in reader.CustomDebugInformation.Select(reader.GetCustomDebugInformation)
            .Where(note => reader.GetGuid(note.Kind) == typeDocuments))
            fileOf[MetadataTokens.GetToken(note.Parent)] = NameOf(
                MetadataTokens.DocumentHandle(reader.GetBlobReader(note.Value).ReadCompressedInteger()));
        foreach (var type in program.GetTypes())
            filesOf[type] = [.. MethodsOf(type).Append<MemberInfo>(type)
                .Select(member => fileOf.GetValueOrDefault(member.MetadataToken)).OfType<string>().Distinct()];
    }

    /// <returns>Each use with the files where the used thing may be written: a field of a class that is spread over several can stand in any of them.</returns>
    public IEnumerable<(string User, MemberInfo Used, string[] Files)> Read()
        => from type in program.GetTypes()
           from method in MethodsOf(type)
           let user = fileOf.GetValueOrDefault(method.MetadataToken)
           where user is not null
           from token in TokensIn(method.GetMethodBody()?.GetILAsByteArray() ?? [])
           let used = program.ManifestModule.ResolveMember(
               token, type.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)
           where used.Module.Assembly == program
           select (user, used, FilesOf(used));

    static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own));

    string[] FilesOf(MemberInfo member)
    {
        if (member is MethodBase && fileOf.TryGetValue(member.MetadataToken, out var file))
            return [file];
        var type = member as Type ?? member.DeclaringType!;
        return filesOf.GetValueOrDefault(type.IsGenericType ? type.GetGenericTypeDefinition() : type) ?? [];
    }

    static IEnumerable<int> TokensIn(byte[] code)
    {
        for (var at = 0; at < code.Length;)
        {
            var operand = operands[code[at] == 0xFE ? 0xFE00 | code[++at] : code[at]];
            at++;
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                yield return BitConverter.ToInt32(code, at);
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
