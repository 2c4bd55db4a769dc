/*
 * Looks up the script library's types in a compilation once, and answers from them what the
 * generator asks about a class: whether it is a step, which slots it has, and which texts and
 * methods it offers to scripts. Find comes first and gives an instance only if the parameter
 * holder interface exists. Symbols are compared through Same and base classes walked through
 * Bases. As the generator asks about each type of the assembly, NamesIn and CallablesIn try the
 * source text before they have attributes resolved.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators;

/// <summary>The classes and marks that scripts are made with.</summary>
sealed class Vocabulary
{
    const string Library = "Vorneth.VisualScripting.";
    const string Trees = "Vorneth.BT.";
    const string KeyPrefix = "BlackboardKey_";

    readonly INamedTypeSymbol holder, element, slot, mark, desc, names;

    /// <summary>
    /// The number after the backtick is the count of type parameters, so these are open
    /// definitions: compare them with an OriginalDefinition, not with a constructed type. The two
    /// types from Trees may be missing; they are null then, and no existing type equals them.
    /// </summary>
    Vocabulary(Compilation compilation, INamedTypeSymbol holder)
    {
        INamedTypeSymbol Find(string name) => compilation.GetTypeByMetadataName(Library + name)!;
        this.holder = holder;
        Binding = Find("ParameterBinding`1");
        RunningElement = Find("UniversalElement`1");
        RunningNode = compilation.GetTypeByMetadataName(Trees + "BehaviourInstance`1");
        Callable = compilation.GetTypeByMetadataName(Trees + "ScriptCallableAttribute");
        element = Find("UniversalElementParam");
        slot = Find("SlotAttribute");
        mark = Find("ElementAttribute");
        desc = Find("DescAttribute");
        names = Find("ScriptNamesAttribute");
    }

    public INamedTypeSymbol Binding { get; }
    public INamedTypeSymbol RunningElement { get; }

    /// <summary>The running half of a node of a behaviour tree.</summary>
    public INamedTypeSymbol? RunningNode { get; }

    public INamedTypeSymbol? Callable { get; }

    /// <summary>Null where there are no scripts.</summary>
    public static Vocabulary? Find(Compilation compilation)
        => compilation.GetTypeByMetadataName(Library + "IParameterHolder") is { } holder ? new Vocabulary(compilation, holder) : null;

    /// <summary>
    /// The interface may also come from a base class. Abstract and generic classes are left out,
    /// but the slots they declare still count for the steps derived from them.
    /// </summary>
    public bool IsStep(INamedTypeSymbol type)
        => type is { TypeKind: TypeKind.Class, IsAbstract: false, IsGenericType: false }
            && type.AllInterfaces.Contains(holder, SymbolEqualityComparer.Default);

    public bool IsUniversalElement(INamedTypeSymbol type) => Bases(type).Any(b => Same(b, element));

    /// <summary>Its place in the catalogue.</summary>
    public AttributeData? MarkOf(INamedTypeSymbol type)
        => type.GetAttributes().FirstOrDefault(a => Bases(a.AttributeClass).Any(b => Same(b, mark)));

    public string DescOf(ISymbol symbol) => TextOf(symbol.GetAttributes().FirstOrDefault(a => Same(a.AttributeClass, desc)));

    /// <summary>The slots of a class, before those of its bases.</summary>
    public IEnumerable<(string Name, ISymbol Member, ITypeSymbol Type)> SlotsOf(ITypeSymbol step)
        => from level in Bases(step)
           from member in level.GetMembers()
           let type = (member as IFieldSymbol)?.Type ?? (member as IPropertySymbol)?.Type
           where type is not null
           from attribute in member.GetAttributes()
           where Same(attribute.AttributeClass, slot)
           select (TextOf(attribute), member, type);

    /// <summary>The texts that code and scripts share.</summary>
    public IEnumerable<IFieldSymbol> NamesIn(INamedTypeSymbol type)
    {
        // A marked class gives all its constant strings, an unmarked one only those with the
        // prefix. Without the mark, BlackboardKey_A = "a" is taken and Other = "b" is not. Static
        // readonly fields have no constant value and drop out either way.
        var marked = Wears(type, "ScriptNames") && KindOfNames(type) is not null;
        return marked || type.MemberNames.Any(static name => name.StartsWith(KeyPrefix))
            ? type.GetMembers().OfType<IFieldSymbol>().Where(f => (marked || f.Name.StartsWith(KeyPrefix)) && f.ConstantValue is string)
            : [];
    }

    /// <summary>The methods that trees may call.</summary>
    public IEnumerable<IMethodSymbol> CallablesIn(INamedTypeSymbol type)
        => type.DeclaringSyntaxReferences.Any(static part => part.GetSyntax() is TypeDeclarationSyntax declared
            && declared.Members.Any(static member => Wears(member, "ScriptCallable")))
            ? type.GetMembers().OfType<IMethodSymbol>().Where(method => method.GetAttributes().Any(a => Same(a.AttributeClass, Callable)))
            : [];

    // The text tells at once for nearly all of them; what the compiler knows of a type takes it long to find out.
    static bool Wears(INamedTypeSymbol type, string attribute)
        => type.DeclaringSyntaxReferences.Any(part => part.GetSyntax() is MemberDeclarationSyntax member && Wears(member, attribute));

    /// <summary>
    /// Only a first sieve: Contains accepts the short name, the one ending in Attribute and the
    /// qualified one, but also longer names that merely include it. So callers confirm a hit by the
    /// attribute's symbol.
    /// </summary>
    static bool Wears(MemberDeclarationSyntax member, string attribute)
        => member.AttributeLists.Any(list => list.Attributes.Any(a => a.Name.ToString().Contains(attribute)));

    /// <summary>Null for keys that are known by their own names.</summary>
    public object? KindOfNames(INamedTypeSymbol type)
        => type.GetAttributes().FirstOrDefault(a => Same(a.AttributeClass, names))?.ConstructorArguments[0].Value;

    /// <summary>
    /// Begins with the type itself, so a test over its bases also holds for the very class looked
    /// for. Null gives an empty sequence.
    /// </summary>
    public static IEnumerable<ITypeSymbol> Bases(ITypeSymbol? type)
    {
        for (; type is not null; type = type.BaseType)
            yield return type;
    }

    /// <summary>
    /// Ignores nullable annotations, so string and string? are the same here. Two nulls are equal
    /// as well.
    /// </summary>
    public static bool Same(ISymbol? a, ISymbol? b) => SymbolEqualityComparer.Default.Equals(a, b);

    /// <summary>
    /// The first constructor argument, or an empty text if the attribute is missing, has no
    /// arguments or begins with something other than a string.
    /// </summary>
    public static string TextOf(AttributeData? attribute) => attribute?.ConstructorArguments.FirstOrDefault().Value as string ?? "";
}
