using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Vorneth.VisualScripting;
using Xunit;

namespace Generators.Tests;

public sealed class ScriptTablesTests
{
    const string Hop = """
        using Vorneth.VisualScripting;
        [UniversalAction("test/hop")]
        public class Hop : UniversalActionParam
        {
            [Slot("Height")] public float Height;
            public override IUniversalAction Derive() => new HopImpl();
        }
        public class HopImpl : UniversalAction<Hop>
        {
            ParameterBinding<float> height = "Height";
            protected override void OnUpdate() => Terminate();
        }
        public class Keys { const string BlackboardKey_Hopped = "Hopped"; }
        """;

    static (Compilation Result, string[] Faults) Generate(string source)
    {
        var known = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Select(path => MetadataReference.CreateFromFile(path));
        var options = new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary);
        var compilation = CSharpCompilation.Create(
            "test", [CSharpSyntaxTree.ParseText(source, cancellationToken: TestContext.Current.CancellationToken)], known,
            options);
        CSharpGeneratorDriver.Create(new ScriptTables()).RunGeneratorsAndUpdateCompilation(compilation, out var result, out var faults);
        return (result, [.. faults.Select(fault => fault.GetMessage())]);
    }

    [Fact]
    public void A_step_is_in_the_tables_as_soon_as_its_assembly_is_used()
    {
        var (result, faults) = Generate(Hop);
        Assert.Empty(faults);
        var stream = new MemoryStream();
        Assert.Empty(result.Emit(stream, cancellationToken: TestContext.Current.CancellationToken).Diagnostics
            .Where(d => d.Severity == DiagnosticSeverity.Error));
        var type = System.Reflection.Assembly.Load(stream.ToArray()).GetType("Hop")!;
        var hop = Activator.CreateInstance(type)!;
        type.GetField("Height")!.SetValue(hop, 2f);
        Assert.Equal(2f, SlotAttributeCache.Get(type).NameToField["Height"].GetValue(hop));
        Assert.Equal("hop", UniversalActionsCache.Get(type).Attr.BaseName);
        Assert.True(ScriptNames.Has(NameKind.Key, "Hopped"));
    }

    [Theory]
    [InlineData("= \"Height\"", "= \"Heigth\"", "Hop has no slot \"Heigth\"")]
    [InlineData("= \"Height\"", "= new(\"Speed\")", "Hop has no slot \"Speed\"")]
    [InlineData("ParameterBinding<float>", "ParameterBinding<int>", "the slot \"Height\" of Hop holds a float, not a int")]
    [InlineData("[UniversalAction(\"test/hop\")]", "", "Hop needs a [UniversalAction] or [UniversalCondition]")]
    [InlineData("public float Height", "private float Height", "Hop.Height must be visible outside of its class")]
    public void What_does_not_fit_fails_the_build(string part, string instead, string message)
        => Assert.StartsWith(message, Assert.Single(Generate(Hop.Replace(part, instead)).Faults));
}
