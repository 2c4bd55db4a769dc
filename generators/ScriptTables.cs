using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>
/// Writes the tables of all that scripts may name: the steps with their slots, and the texts that code and scripts share.
/// What doesn't fit together fails the build.
/// </summary>
[Generator]
public sealed class ScriptTables : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
        => context.RegisterSourceOutput(context.CompilationProvider, static (output, compilation) =>
        {
            if (Vocabulary.Find(compilation) is not { } vocabulary)
                return;
            var steps = new List<INamedTypeSymbol>();
            var names = new List<IFieldSymbol>();
            var methods = new List<IMethodSymbol>();
            foreach (var type in TypesIn(compilation.Assembly.GlobalNamespace))
            {
                if (vocabulary.IsStep(type) && StepCheck.Passes(type, vocabulary, output.ReportDiagnostic))
                    steps.Add(type);
                BindingCheck.Run(type, vocabulary, compilation, output.ReportDiagnostic);
                names.AddRange(vocabulary.NamesIn(type));
                methods.AddRange(vocabulary.CallablesIn(type));
            }
            if (steps.Count + names.Count + methods.Count > 0)
                output.AddSource("ScriptTable.g.cs", new TableWriter(vocabulary).Write(steps, names, methods));
        });

    /// <summary>Asks for nothing else: telling all members of all types takes as long as compiling half of them.</summary>
    static IEnumerable<INamedTypeSymbol> TypesIn(INamespaceOrTypeSymbol place)
    {
        foreach (var type in place.GetTypeMembers())
        {
            yield return type;
            foreach (var inner in TypesIn(type))
                yield return inner;
        }
        if (place is INamespaceSymbol space)
            foreach (var type in space.GetNamespaceMembers().SelectMany(TypesIn))
                yield return type;
    }
}
