using Authoring.Code;
using Vorneth.BT;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours;

/// <summary>Tells which kinds of steps, conditions, nodes, tracks and clips no script of the content is made of.</summary>
static class StepCount
{
    static readonly Type[] Bases = [typeof(UniversalElementParam), typeof(BehaviourParam), typeof(PartBehaviour)];

    public static int Run()
    {
        CodeMethod[] methods =
        [
            .. typeof(StepCount).Assembly.GetTypes().Select(CodeFile.Of).OfType<CodeType>().SelectMany(static type => type.Methods),
        ];

        // A helper that nobody calls makes nothing.
        var called = methods.SelectMany(static method => method.Does.Calls.Concat(method.Does.Lambdas)).ToHashSet();
        var made = methods.Where(method => method.IsVirtual || method.Name.StartsWith('.') || called.Contains(method))
            .SelectMany(static method => method.Does.Makes).Select(static type => type.Name).ToHashSet();
        Type[] kinds = [.. typeof(UniversalElementParam).Assembly.GetTypes().Where(
            static type => !type.IsAbstract && Array.Exists(Bases, type.IsSubclassOf))];
        var unused = kinds.Where(kind => !made.Contains(CodeFile.Of(kind)!.Name))
            .ToLookup(static kind => kind.Namespace, static kind => kind.Name);
        foreach (var group in unused.OrderBy(static group => group.Key))
            Console.WriteLine($"{group.Key}: {string.Join(", ", group.Order())}");
        Console.WriteLine($"{kinds.Length - unused.Sum(Enumerable.Count)} of {kinds.Length} kinds are in use");
        return 0;
    }
}
