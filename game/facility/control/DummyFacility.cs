namespace Mewkin2;

/// <summary>Stands in for a house that can't be shown.</summary>
public sealed class DummyFacility : FacilityControl
{
    protected override void OnTapAction()
        => CommonUI.I.OpenDialogAsync(
            UIDialog.Type.OK, "エラー", "この たてものを よみこめませんでした。\nゲームを いちど とじて、\nもういちど ひらいてください。").Forget();
}
