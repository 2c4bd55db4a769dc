/*
 * Takes a shader's text apart in the constructor and answers later from what it found there. The
 * head gives the keywords, the sets to translate ahead and the values that materials may set; the
 * vertex and fragment parts are kept as text. Vertex and Fragment join these with the built-in
 * common parts anew at each read. Declare and Main must agree on names, since Main fills the
 * outputs that Declare writes.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine.Rendering;

/// <summary>Reads a shader's declarations and puts the full source of each part together.</summary>
sealed partial class ShaderSource
{
    /// <summary>Where the inputs of single instances begin; see Common.glsl.</summary>
    public const int FirstInstanceInput = 10;
    /// <summary>
    /// Bounds the vertex inputs that Declare numbers: from 10 on, three values take the locations
    /// 10, 11 and 12.
    /// </summary>
    public const int MostInstanceValues = 3;

    /// <summary>
    /// The groups are scope, type, name and default, the last one empty where none is given. An
    /// array such as "uniform vec4 _A[4];" doesn't match, so it stays in the source but is no value
    /// that a material can set.
    /// </summary>
    [GeneratedRegex(@"^\s*(uniform|instance)\s+(\w+)\s+(\w+)\s*(?:=\s*([^;]+))?;", RegexOptions.Multiline)]
    private static partial Regex Declaration { get; }

    [GeneratedRegex(@"^\s*keywords\s+([^\n]+)$", RegexOptions.Multiline)]
    private static partial Regex KeywordLine { get; }

    [GeneratedRegex(@"^\s*ahead\b([^\n]*)$", RegexOptions.Multiline)]
    private static partial Regex AheadLine { get; }

    [GeneratedRegex(@"-?\d*\.?\d+")]
    private static partial Regex Number { get; }

    readonly string head, vertex, fragment;
    readonly List<(string Name, ulong Bit)> keywords = [];

    public ShaderSource(string name, string text)
    {
        var parts = text.Replace("[picture]", BuiltinShaders.Read("Picture")).Split(["[vertex]", "[fragment]"], StringSplitOptions.None);
        if (parts.Length != 3)
            throw new ShaderException($"shader '{name}' needs one part [vertex] and then one [fragment]");
        foreach (Match line in KeywordLine.Matches(parts[0]))
            foreach (var keyword in line.Groups[1].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                Know(keyword);
        Know(Skinned);
        // Has to come after the keywords are known, as the check below compares each set with
        // them. A line with "ahead" alone gives the set 0.
        Ahead = [.. AheadLine.Matches(parts[0]).SelectMany(static line => SetsOf(line.Groups[1].Value)).Distinct()];
        if (Ahead.Any(set => (set & ~Keywords) != 0))
            throw new ShaderException($"shader '{name}' is to be translated ahead with a keyword that it doesn't know");
        (head, vertex, fragment) = (AheadLine.Replace(KeywordLine.Replace(parts[0], ""), ""), parts[1], parts[2]);
        foreach (Match declared in Declaration.Matches(head))
            Values.Add(Read(name, declared));
        // The common parts have values of their own; the engine's inputs there bear no such names.
        foreach (Match declared in Declaration.Matches(BuiltinShaders.Read("Common") + BuiltinShaders.Read("CommonFragment")))
            if (declared.Groups[3].Value.StartsWith('_'))
                Values.Add(Read(name, declared));
        // Taken before the spotlight joins Values: that one is marked as per instance too, but
        // gets no line in Main and doesn't count towards the limit.
        InstanceValues = Values.FindAll(v => v.PerInstance);
        Values.Add(new ShaderValue(ShaderIds.Spotlight, "_Spotlight", ShaderValueKind.Float, default, true));
        if (InstanceValues.Count > MostInstanceValues)
            throw new ShaderException($"shader '{name}' has more than {MostInstanceValues} values for single instances");
    }

    const string Skinned = "SKINNED";

    /// <summary>
    /// Set by the engine: the mesh has bones; the material has a main texture, or
    /// glows; clouds cast shadows; nothing else does.
    /// </summary>
    public static readonly ulong SkinnedBit = Rendering.Keywords.Bit(Skinned), TexturedBit = Rendering.Keywords.Bit("TEXTURED"),
        GlowBit = Rendering.Keywords.Bit("GLOW"),
        CloudsBit = Rendering.Keywords.Bit("CLOUDS"),
        NoShadowsBit = Rendering.Keywords.Bit("_RECEIVE_SHADOWS_OFF");

    public List<ShaderValue> Values { get; } = [];

    /// <summary>Those that travel with each instance, in the order of the shader's inputs.</summary>
    public List<ShaderValue> InstanceValues { get; }

    public ulong Keywords { get; private set; }

    /// <summary>Sets of keywords that players come across sooner or later, from the lines that begin with "ahead".</summary>
    public IReadOnlyList<ulong> Ahead { get; }

    /// <summary>One without, and one with each keyword that a question mark follows.</summary>
    static IEnumerable<ulong> SetsOf(string keywords)
    {
        // Starts with the empty set; a plain keyword joins every set so far, one with a question
        // mark doubles their number. "A B?" goes from {} to {A} and then to {A} and {A, B}; "A?
        // B?" gives four sets.
        ulong[] sets = [0];
        foreach (var keyword in keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var more = sets.Select(set => set | Rendering.Keywords.Bit(keyword.TrimEnd('?')));
            sets = keyword.EndsWith('?') ? [.. sets, .. more] : [.. more];
        }
        return sets;
    }

    void Know(string keyword)
    {
        keywords.Add((keyword, Rendering.Keywords.Bit(keyword)));
        Keywords |= keywords[^1].Bit;
    }

    static ShaderValue Read(string shader, Match declared)
    {
        var scope = declared.Groups[1].Value;
        var type = declared.Groups[2].Value;
        var name = declared.Groups[3].Value;
        var start = declared.Groups[4].Value;
        var kind = type switch
        {
            "float" or "int" => ShaderValueKind.Float,
            "vec2" or "vec3" or "vec4" => ShaderValueKind.Vector,
            "mat4" => ShaderValueKind.Matrix,
            _ when type.Contains("sampler", StringComparison.Ordinal) => ShaderValueKind.Texture,
            _ => throw new ShaderException($"shader '{shader}': {name} has the type {type}, which materials can't set"),
        };
        return new ShaderValue(Shader.Id(name), name, kind, ReadDefault(start), scope == "instance");
    }

    /// <summary>
    /// A lone number in brackets fills all four parts, so "vec4(0.5)" gives (0.5, 0.5, 0.5, 0.5),
    /// while a plain "0.5" gives (0.5, 0, 0, 0). Parts that are missing, or a missing default,
    /// become zero.
    /// </summary>
    static Vector4 ReadDefault(string text)
    {
        // In "vec4(1.0)" the first digit belongs to the type.
        var numbers = Number.Matches(text[(text.IndexOf('(') + 1)..])
            .Select(n => float.Parse(n.Value, CultureInfo.InvariantCulture)).ToArray();
        return numbers.Length switch
        {
            0 => default,
            1 => text.Contains('(') ? new Vector4(numbers[0]) : new Vector4(numbers[0], 0, 0, 0),
            _ => new Vector4(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)),
        };
    }

    /// <summary>
    /// Bits that this shader doesn't know match no entry and drop out, so a keyword that only other
    /// shaders know adds no name here.
    /// </summary>
    public IEnumerable<string> NamesOf(ulong enabled) => keywords.Where(k => (k.Bit & enabled) != 0).Select(k => k.Name);

    public string Vertex
        => BuiltinShaders.Read("Common") + BuiltinShaders.Read("CommonVertex") + Declare(instanceOut: true) + vertex + Main();
    public string Fragment
        => BuiltinShaders.Read("Common") + BuiltinShaders.Read("CommonFragment") + Declare(instanceOut: false) + fragment;

    /// <summary>Instance values enter with the vertices and reach the fragments unchanged.</summary>
    string Declare(bool instanceOut)
    {
        var place = FirstInstanceInput;
        // For a first "instance vec4 _Color;" the vertex stage gets an input _Color at location 10
        // and an output pass_Color; the fragment stage gets pass_Color and a define that lets its
        // code go on saying _Color. Both are vec4, whatever type was declared.
        return Declaration.Replace(head, declared => declared.Groups[1].Value == "uniform"
            ? declared.Value
            : (declared.Groups[3].Value, instanceOut) switch
            {
                (var name, true) => $"layout(location = {place++}) in vec4 {name}; flat out vec4 pass{name};",
                (var name, false) => $"flat in vec4 pass{name};\n#define {name} pass{name}",
            });
    }

    /// <summary>
    /// Writes the entry point itself, so a shader's vertex part has to define vertex() instead of
    /// main(). The instance values are passed on before that runs.
    /// </summary>
    string Main()
    {
        var main = new StringBuilder("\nvoid main()\n{\n");
        foreach (var value in InstanceValues)
            main.Append($"    pass{value.Name} = {value.Name};\n");
        return main.Append("    vertex();\n}\n").ToString();
    }
}
