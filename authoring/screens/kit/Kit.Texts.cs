using Engine.UI;
using Mewkin2;
using Multilingual;

namespace Authoring.Screens;

/// <summary>Words that stand in the text sets, so that whoever corrects them there corrects the screens as well.</summary>
public static partial class Kit
{
    /// <param name="label">Shows the text.</param>
    /// <param name="id">Of a text; the type of the id names its set.</param>
    public static Label Reads<TId>(this Label label, TId id) where TId : struct, Enum
    {
        var replacer = label.Owner.Add<TextReplacer>();
        (replacer.category, replacer.key) = (Enum.Parse<Category>(typeof(TId).Name["TextId".Length..]), Convert.ToInt32(id));
        // There from the first picture on.
        label.Text = ContentBuild.Get<TextSet>(TextSetLoader.CreatePath(Language.Japanese, replacer.category)).Get(replacer.key)!;
        return label;
    }

    public static Button Reads<TId>(this Button button, TId id) where TId : struct, Enum
    {
        button.Owner.FindByName("Text")!.Get<Label>()!.Reads(id);
        return button;
    }
}
