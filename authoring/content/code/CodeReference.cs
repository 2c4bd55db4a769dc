/*
 * Turns a metadata token from an instruction into a name, a hash of that name and those types and
 * methods it touches that CodeFile can find. The static Read makes one object per token, the
 * private Read picks the way by the kind of handle, and the signature decoder then calls back into
 * the same object. Those callbacks do two things at once: they return the name piece by piece and,
 * through Note, collect the types met on the way. CodeMethod mixes the outcome into what it calls
 * and makes.
 */
using System.Collections.Immutable;
using System.IO.Hashing;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.InteropServices;

namespace Authoring.Code;

/// <summary>What an instruction refers to: a text, a type, a method or a field, with the types that fill in generic ones.</summary>
sealed class CodeReference : ISignatureTypeProvider<string, object?>
{
    /// <summary>
    /// In the order of decoding, repeats included. A generic type comes before its arguments, and
    /// ReadType and ofPlace both rely on that.
    /// </summary>
    readonly List<CodeType> types = [];
    readonly CodeFile file;
    string name = "";
    /// <summary>
    /// Where in types the arguments of a generic method begin. The start value makes Given skip
    /// everything when there is no such method and the owner isn't ours: Add on a foreign
    /// List&lt;Cat&gt; gives nothing.
    /// </summary>
    int ofPlace = int.MaxValue;

    CodeReference(CodeFile file) => this.file = file;

    public byte[] Text { get; private set; } = [];

    /// <summary>The method, or all of its name where the signature would have to tell.</summary>
    public CodeMethod[] Methods { get; private set; } = [];

    /// <summary>The type itself, or the one that the method or field belongs to.</summary>
    public CodeType? Owner { get; private set; }

    public IReadOnlyList<CodeType> Types => types;

    /// <summary>The types that fill in a generic method, or a generic type of ours: its code may make objects of them.</summary>
    public IEnumerable<CodeType> Given => Owner is null ? types.Skip(ofPlace) : types.Where(type => type != Owner);

    /// <summary>
    /// A token's highest byte tells its table. 0x70 is the heap of string literals, which has no
    /// entity handle, so it is read apart with the lower 24 bits as its offset.
    /// </summary>
    public static CodeReference Read(CodeFile file, int token)
    {
        var reference = new CodeReference(file);
        if (token >> 24 == 0x70)
            reference.name = CodeFile.Anywhere(file.Data.GetUserString(MetadataTokens.UserStringHandle(token & 0xFFFFFF)));
        else
            reference.Read(MetadataTokens.EntityHandle(token));
        // Hashed only now, since the private Read builds the name in several steps.
        reference.Text = XxHash128.Hash(MemoryMarshal.AsBytes(reference.name.AsSpan()));
        return reference;
    }

    void Read(EntityHandle handle)
    {
        var data = file.Data;
        switch (handle.Kind)
        {
            case HandleKind.TypeDefinition:
                ReadType(GetTypeFromDefinition(data, (TypeDefinitionHandle)handle, 0));
                break;
            case HandleKind.TypeReference:
                ReadType(GetTypeFromReference(data, (TypeReferenceHandle)handle, 0));
                break;
            case HandleKind.TypeSpecification:
                // The decoder works from the inside out: for Box<Cat> it asks for Box, then Cat,
                // and then has GetGenericInstantiation join them.
                ReadType(GetTypeFromSpecification(data, null, (TypeSpecificationHandle)handle, 0));
                break;
            case HandleKind.MethodDefinition:
                var method = file.Method((MethodDefinitionHandle)handle);
                (Methods, Owner, name) = ([method], method.Owner, method.FullName);
                break;
            case HandleKind.FieldDefinition:
                var field = data.GetFieldDefinition((FieldDefinitionHandle)handle);
                Owner = file.Type(field.GetDeclaringType());
                name = $"{Owner.Name}::{CodeFile.Lasting(data.GetString(field.Name))}";
                break;
            case HandleKind.MethodSpecification:
                var specification = data.GetMethodSpecification((MethodSpecificationHandle)handle);
                Read(specification.Method);
                // Must stand between reading the method and decoding its arguments. For Make<Dog>
                // on a foreign Shelf<Cat>, types is [Cat] here and [Cat, Dog] afterwards, so a
                // place of 1 leaves just Dog to Given.
                ofPlace = types.Count;
                name += $"<{string.Join(',', specification.DecodeSignature(this, null))}>";
                break;
            case HandleKind.MemberReference:
                var member = data.GetMemberReference((MemberReferenceHandle)handle);
                var memberName = data.GetString(member.Name);
                if (member.Parent.Kind is not (HandleKind.TypeReference or HandleKind.TypeDefinition or HandleKind.TypeSpecification))
                    break;
                Read(member.Parent);
                name += $"::{CodeFile.Lasting(memberName)}";
                // Compared by the raw name, as CodeMethod.Name keeps it, and not by the lasting
                // one that went into the text. All overloads are taken, which may reach too much
                // code but misses none of that name.
                if (member.GetKind() == MemberReferenceKind.Method && Owner is not null)
                    Methods = [.. Owner.Methods.Where(m => m.Name == memberName)];
                break;
        }
    }

    void ReadType(string type)
    {
        name = type;
        // Box<Cat> belongs to Box, by the part before the bracket. A foreign List<Cat> or an array
        // Cat[] matches nothing and has no owner, though Cat stays in types.
        Owner = types.FirstOrDefault(known => name == known.Name || name.StartsWith(known.Name + "<", StringComparison.Ordinal));
    }

    /// <summary>
    /// The name goes through Lasting just as CodeType.Name does; otherwise ReadType could not
    /// compare the two.
    /// </summary>
    string Note(CodeType? type, string name)
    {
        if (type is not null)
            types.Add(type);
        return CodeFile.Lasting(name);
    }

    public string GetTypeFromDefinition(MetadataReader reader, TypeDefinitionHandle handle, byte kind)
        => Note(file.Type(handle), file.NameOf(handle));

    public string GetTypeFromReference(MetadataReader reader, TypeReferenceHandle handle, byte kind)
    {
        var (assembly, full) = Place(reader, handle);
        return Note(CodeFile.Of(assembly)?.Type(full), full);
    }

    /// <summary>
    /// A nested type has its outer type as its scope, so this climbs until it meets the assembly
    /// and joins the names with a plus, as reflection does: Zoo.Cage+Door.
    /// </summary>
    static (string Assembly, string Name) Place(MetadataReader reader, TypeReferenceHandle handle)
    {
        var type = reader.GetTypeReference(handle);
        var name = reader.GetString(type.Name);
        if (type.ResolutionScope.Kind == HandleKind.TypeReference)
        {
            var (assembly, outer) = Place(reader, (TypeReferenceHandle)type.ResolutionScope);
            return (assembly, $"{outer}+{name}");
        }
        var home = type.ResolutionScope.Kind == HandleKind.AssemblyReference
            ? reader.GetString(reader.GetAssemblyReference((AssemblyReferenceHandle)type.ResolutionScope).Name)
            : "";
        return (home, $"{reader.GetString(type.Namespace)}.{name}");
    }

    public string GetTypeFromSpecification(MetadataReader reader, object? context, TypeSpecificationHandle handle, byte kind)
        => reader.GetTypeSpecification(handle).DecodeSignature(this, context);
    public string GetGenericInstantiation(string generic, ImmutableArray<string> arguments) => $"{generic}<{string.Join(',', arguments)}>";
    public string GetArrayType(string element, ArrayShape shape) => $"{element}[{shape.Rank}]";
    public string GetSZArrayType(string element) => element + "[]";
    public string GetByReferenceType(string element) => element + "&";
    public string GetPointerType(string element) => element + "*";
    /// <summary>
    /// Pinning and modifiers are left out of the name, so they don't change the hash.
    /// </summary>
    public string GetPinnedType(string element) => element;
    public string GetModifiedType(string modifier, string unmodified, bool isRequired) => unmodified;
    public string GetFunctionPointerType(MethodSignature<string> signature) => "function";
    /// <summary>
    /// An open parameter is known by its place alone: !!0 is the method's first, !0 the type's
    /// first. Neither adds to types.
    /// </summary>
    public string GetGenericMethodParameter(object? context, int index) => $"!!{index}";
    public string GetGenericTypeParameter(object? context, int index) => $"!{index}";
    public string GetPrimitiveType(PrimitiveTypeCode code) => code.ToString();
}
