namespace Mewkin2;

/// <summary>Knows what the characters are saying.</summary>
public sealed class TextBalloonControl
{
    /// <summary>On a lively island.</summary>
    const int MostBalloons = 24, MostLetters = 32;

    /// <summary>Characters speak in kana, but for numbers and a few words that every child knows.</summary>
    static readonly string letters = new([
        .. Enumerable.Range('ぁ', 'ゖ' - 'ぁ' + 1).Concat(Enumerable.Range('ァ', 'ー' - 'ァ' + 1)).Select(static letter => (char)letter),
        .. "0123456789、。！？…～♪「」日木耳目船板お茶村長天気",
    ]);

    /// <summary>In the layout's units: a letter, the paper around a line, and how high it reaches above its tail.</summary>
    const float Letter = 36f, Border = 88f, Height = 112f;

    readonly Action<UITextBalloon> remove;

    public TextBalloonControl() => remove = Remove;

    public List<UITextBalloon> BalloonList { get; } = new(MostBalloons);
    public int BalloonCount => BalloonList.Count;

    /// <summary>Draws all letters before anybody says something, and makes enough balloons with room for a long line.</summary>
    public void Prepare()
    {
        if (!GameUI.IsValid || GameUI.I.WorldSpaceUI is not { } markers)
            return;
        for (var i = 0; i < MostBalloons; i++)
        {
            // Nobody says it, so it goes back by itself.
            var balloon = (UITextBalloon)markers.Rent(WorldSpaceUIType.TextBalloon);
            (balloon.Alpha, balloon.label.Text) = (0f, letters[..MostLetters]);
            if (i == 0)
                balloon.label.Prepare(letters);
        }
    }

    /// <summary>Null while the island has no canvas to write on.</summary>
    public UITextBalloon? Open(MewkinBase mewkin, string text)
    {
        if (!GameUI.IsValid || GameUI.I.WorldSpaceUI is not { } markers)
            return null;
        (mewkin.Words.Text, mewkin.Words.OnClose) = (text, remove);
        var balloon = (UITextBalloon)markers.Open(WorldSpaceUIType.TextBalloon, mewkin.Words);
        BalloonList.Add(balloon);
        return balloon;
    }

    /// <summary>Words of somebody who stands behind a house would come out of its roof. Who answers the player is heard all the same.</summary>
    public static bool IsBehindHouse(MewkinBase mewkin)
    {
        if (mewkin.IsTapState || mewkin.Model.IsIndoor || !CameraManager.IsValid
            || ServiceLocator<IFacilityManager>.Instance is not { } facilities)
            return false;
        var head = mewkin.Model.HeadJoint.Position;
        var way = CameraManager.I.Control.CachedTransform.Position - head;
        var view = new Ray(head, Vector3.Normalize(way));
        foreach (var house in facilities.Houses)
            if (house is { IsGone: false, IsApplyVanish: false } && !house.ContainsPoint(head) && house.IntersectRay(view, way.Length()))
                return true;
        return false;
    }

    /// <summary>Somebody stands behind whoever wants to say this, and would lose their face.</summary>
    public static bool CoversFace(MewkinBase mewkin, string text)
    {
        if (mewkin.IsTapState || !CameraManager.IsValid || !GameUI.IsValid || GameUI.I.WorldSpaceUI is not { } markers
            || ServiceLocator<ICharaManager>.Instance is not { } characters)
            return false;
        var (camera, scale) = (CameraManager.I.Main, markers.RentRoot.LossyScale.X);
        var tail = camera.OnScreen(mewkin.Model.HeadJoint.Position + UICharaBalloonBase.AboveHead);
        var half = (Border + Letter * text.Length) / 2f * scale;
        foreach (var other in characters.Mewkins)
        {
            if (other == mewkin || other is not { IsGone: false, IsShow: true, Model.IsIndoor: false })
                continue;
            var face = camera.OnScreen(other.Model.HeadJoint.Position) - tail;
            if (MathF.Abs(face.X) < half && face.Y > 0f && face.Y < Height * scale)
                return true;
        }
        return false;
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
