using Engine.UI;

namespace Multilingual;

/// <summary>Puts one text into the label of its object when it starts. The text may be rich and carry ruby.</summary>
public sealed class TextReplacer : Component
{
    public Category category;
    public int key;

    bool isUser;

    protected override void OnStart()
    {
        isUser = true;
        TextHolder.I.Load([category], () =>
        {
            if (this.IsAlive() && Owner.Get<Label>() is { } label && TextHolder.I.Get(category, key) is { } text)
                label.Text = text;
        });
    }

    protected override void OnDestroy()
    {
        if (isUser)
            TextHolder.I.Unload([category]);
    }
}
