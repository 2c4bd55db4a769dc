namespace Mewkin2;

/// <summary>Knows what the characters are saying.</summary>
public sealed class TextBalloonControl
{
    /// <summary>Characters speak in kana, but for a few words that every child knows.</summary>
    static readonly string letters = new([.. Enumerable.Range('ぁ', 'ゖ' - 'ぁ' + 1).Concat(Enumerable.Range('ァ', 'ー' - 'ァ' + 1)).Select(static letter => (char)letter), .. "、。！？…～♪「」日木耳目船板お茶村長天気"]);

    readonly Action<UITextBalloon> remove;

    public TextBalloonControl() => remove = Remove;

    public List<UITextBalloon> BalloonList { get; } = [];
    public int BalloonCount => BalloonList.Count;

    /// <summary>Draws all letters before anybody says something.</summary>
    public void Prepare()
    {
        if (!GameUI.IsValid || GameUI.I.WorldSpaceUI is not { } markers)
            return;
        var balloon = (UITextBalloon)markers.Rent(WorldSpaceUIType.TextBalloon);
        balloon.label.Prepare(letters);
        markers.Return(balloon);
    }

    /// <summary>Null while the island has no canvas to write on.</summary>
    public UITextBalloon? Open(MewkinBase mewkin, string text)
    {
        if (!GameUI.IsValid || GameUI.I.WorldSpaceUI is not { } markers)
            return null;
        var words = mewkin.Words ??= new UITextBalloon.Data(mewkin, text, remove);
        words.Text = text;
        var balloon = (UITextBalloon)markers.Open(WorldSpaceUIType.TextBalloon, words);
        BalloonList.Add(balloon);
        return balloon;
    }

    public bool HasBalloon(UITextBalloon balloon) => BalloonList.Contains(balloon);
    public bool HasBalloon(MewkinBase mewkin) => Find(mewkin) is not null;

    public bool TryClose(UITextBalloon? balloon)
    {
        if (!balloon.IsAlive() || !HasBalloon(balloon))
            return false;
        balloon.Close();
        return true;
    }

    /// <summary>Only the first of several.</summary>
    public bool TryClose(MewkinBase? mewkin) => mewkin.IsAlive() && TryClose(Find(mewkin));

    public void Close(UITextBalloon? balloon) => TryClose(balloon);
    public void Close(MewkinBase? mewkin) => TryClose(mewkin);
    public void Remove(UITextBalloon balloon) => BalloonList.Remove(balloon);

    public void CloseAll()
    {
        foreach (var balloon in BalloonList.ToArray())
            balloon.Close();
        BalloonList.Clear();
    }

    public List<UITextBalloon> GetBalloonList(MewkinBase mewkin) => BalloonList.FindAll(balloon => balloon.Target == mewkin);

    UITextBalloon? Find(MewkinBase mewkin)
    {
        foreach (var balloon in BalloonList)
            if (balloon.Target == mewkin)
                return balloon;
        return null;
    }
}
