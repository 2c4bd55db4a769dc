/*
 * Decides whether a step may enter the generated tables, and reports the first reason against it.
 * A step missing from the catalogue isn't searched for hidden slots any more.
 */
using Microsoft.CodeAnalysis;

namespace Generators;

static class StepCheck
{
    /// <summary>Whether a step stands in the catalogue and all its slots can be read.</summary>
    public static bool Passes(INamedTypeSymbol step, Vocabulary vocabulary, Action<Diagnostic> report)
    {
        if (vocabulary.IsUniversalElement(step) && vocabulary.MarkOf(step) is null)
        {
            report(Diagnostic.Create(Faults.Unregistered, step.Locations[0], step.Name));
            return false;
        }
        // The class comes before its slots, inherited ones included.
        var hidden = vocabulary.SlotsOf(step).Select(slot => slot.Member).Prepend(step).FirstOrDefault(IsHidden);
        if (hidden is not null)
            report(Diagnostic.Create(Faults.Hidden, hidden.Locations[0], hidden.ToDisplayString()));
        return hidden is null;
    }

    static bool IsHidden(ISymbol symbol)
    {
        // Goes outwards, as a public slot within a private nested class is out of reach too.
        // Internal passes: the tables are compiled into the same assembly.
        for (ISymbol? around = symbol; around is not null and not INamespaceSymbol; around = around.ContainingType)
            if (around.DeclaredAccessibility is Accessibility.Private or Accessibility.Protected or Accessibility.ProtectedAndInternal)
                return true;
        return false;
    }
}
