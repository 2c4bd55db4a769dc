using Engine.UI;

namespace Mewkin2;

/// <summary>What a character says.</summary>
public sealed class UITextBalloon : UICharaBalloonBase
{
    /// <param name="Target">Who says it.</param>
    /// <param name="Text">What it says.</param>
    /// <param name="OnClose">Told when it has been said.</param>
    public sealed record Data(MewkinBase Target, string Text, Action<UITextBalloon>? OnClose);

    public const string AssetPath = "UI/World/TextBalloon";

    [Saved] Label label = null!;
    Data? data;

    public Label Label { get => label; set => label = value; }
    public override int ShowPriority => 5;
    public override MewkinBase? Target => data?.Target;

    protected override bool CanVisible() => CanShow();

    public void Open(Data data)
    {
        this.data = data;
        Transform.SetAsLastSibling();
        Owner.SetActive(true);
        ChangeText(data.Text);
        OnOpened();
    }

    public void ChangeText(string text) => label.Text = text;

    public override void Close(bool isImmediate = false)
    {
        data?.OnClose?.Invoke(this);
        base.Close(isImmediate);
    }

    /// <summary>There is always somebody with something to say: the next one takes this balloon.</summary>
    protected override void PutAway() => Owner.SetActive(false);
}
