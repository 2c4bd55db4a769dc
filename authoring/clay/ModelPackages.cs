using System.Globalization;

namespace Authoring.Clay;

/// <summary>A package for each model that stands on the island: whoever uses the same one shares its meshes.</summary>
static class ModelPackages
{
    /// <summary>Where the model will be; several may ask for the same one.</summary>
    public static string Model(this ContentList list, ClayModel model)
    {
        var path = PathOf(model);
        list.AddOnce(path, package => Workshop.Pack(package, ContentList.NameOf(path), root => Workshop.Fill(root, Kiln.Fire(model))));
        return path;
    }

    /// <summary>Named after the kind; a variant's name tells its traits too.</summary>
    public static string PathOf(ClayModel model)
    {
        var kind = model.GetType();
        var traits = kind.GetConstructors()[0].GetParameters().Select(
            trait => (Value: Word(kind.GetProperty(trait.Name!)!.GetValue(model)), Usual: Word(trait.DefaultValue))).ToArray();
        var variant = traits.All(static trait => trait.Value == trait.Usual)
            ? ""
            : string.Concat(traits.Select(static trait => "_" + trait.Value));
        return $"model/{kind.Name}{variant}".ToLowerInvariant();
    }

    static string Word(object? value) => string.Concat(
        Convert.ToString(value, CultureInfo.InvariantCulture)!.Where(static c => char.IsLetterOrDigit(c) || c == '.')).Replace('.', '-');
}
