using System.Collections;

namespace Mewkin2;

/// <summary>Carries a hint that belongs to a place on the island, as long as it is read.</summary>
public sealed class UIHintWorldIcon : WorldSpaceUIBase
{
    public sealed record Data(string Text, Vector3 WorldPos);

    Vector3 worldPos;
    UIHintWindow? hint;

    protected override IEnumerator? OnOpen(object? param)
    {
        var data = (Data)param!;
        worldPos = data.WorldPos;
        ApplyPosition();
        hint = GameUI.I.FrontUI.Open(FrontUIType.HintWindow, new UIHintWindow.HintParam(data.Text, new Vector2(CachedTransform.Position.X, CachedTransform.Position.Y), () =>
        {
            hint = null;
            Close();
        })) as UIHintWindow;
        return null;
    }

    public override void ApplyPosition()
    {
        base.ApplyPosition();
        if (hint is null)
            return;
        hint.Transform.Position = CachedTransform.Position;
        GameUI.I.FrontUI.KeepOnScreen(hint.bg.Rect);
    }

    protected override Vector3 GetWorldPosition() => worldPos;
}
