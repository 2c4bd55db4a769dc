/*
 * Matches the binding fields of a running class against the slots of its step, the type argument
 * of its running base. Run collects the slots through Vocabulary and gets the slot name of each
 * field from NameIn, which reads the initializer in the source. A field whose name can't be told
 * at compile time is passed over without a report.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators;

/// <summary>Whether the slots that a running step reads by name exist in its asset, and hold what it wants.</summary>
static class BindingCheck
{
    public static void Run(INamedTypeSymbol type, Vocabulary vocabulary, Compilation compilation, Action<Diagnostic> report)
    {
        var step = Vocabulary.Bases(type).OfType<INamedTypeSymbol>().FirstOrDefault(
            b => Vocabulary.Same(b.OriginalDefinition, vocabulary.RunningElement)
                || Vocabulary.Same(b.OriginalDefinition, vocabulary.RunningNode))?.TypeArguments[0];
        if (step is not INamedTypeSymbol)
            return;
        var slots = vocabulary.SlotsOf(step).ToLookup(slot => slot.Name);
        foreach (var field in type.GetMembers().OfType<IFieldSymbol>())
        {
            if (!Vocabulary.Same(field.Type.OriginalDefinition, vocabulary.Binding) || NameIn(field, compilation) is not { } name)
                continue;
            var wanted = ((INamedTypeSymbol)field.Type).TypeArguments[0];
            // SlotsOf goes from the step up to its bases, so with a name that occurs twice, Last
            // takes the slot nearest the root.
            if (!slots.Contains(name))
                report(Diagnostic.Create(Faults.NoSlot, field.Locations[0], step.Name, name));
            else if (slots[name].Last().Type is var held && !compilation.HasImplicitConversion(held, wanted, wanted.IsReferenceType))
                report(Diagnostic.Create(
                    Faults.OtherKind, field.Locations[0], step.Name, name, held.ToDisplayString(), wanted.ToDisplayString()));
        }
    }

    /// <summary>
    /// A value type must be the very same: an int slot doesn't fit a long binding, though C# would
    /// convert it. For a reference type an implicit conversion is enough, so string fits object.
    /// </summary>
    static bool HasImplicitConversion(this Compilation compilation, ITypeSymbol held, ITypeSymbol wanted, bool isReference)
        => isReference ? compilation.HasImplicitConversion(held, wanted) : Vocabulary.Same(held, wanted);

    /// <summary>The text that the field begins with, also within a constructor call.</summary>
    static string? NameIn(IFieldSymbol field, Compilation compilation)
    {
        if (field.DeclaringSyntaxReferences.FirstOrDefault()?.GetSyntax() is not VariableDeclaratorSyntax { Initializer.Value: var value })
            return null;
        if (value is BaseObjectCreationExpressionSyntax { ArgumentList.Arguments: { Count: 1 } arguments })
            value = arguments[0].Expression;
        if (value is LiteralExpressionSyntax literal)
            return literal.Token.Value as string;
        // Reached by whatever isn't a literal, such as a constant or nameof; anything but a
        // constant string gives null.
        return compilation.GetSemanticModel(value.SyntaxTree).GetConstantValue(value).Value as string;
    }
}
