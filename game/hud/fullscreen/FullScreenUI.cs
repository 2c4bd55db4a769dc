using Vorneth.SimpleEvent;

namespace Mewkin2;

/// <summary>
/// The frame of a feature that fills the whole display: header, footer, a guide at
/// the side, and music. The top screen says what they show.
/// </summary>
public sealed class FullScreenUI : Component
{
    /// <summary>Goes to the frame when another screen is on top, or when that screen has something new to show.</summary>
    public enum Event
    {
        ChangeUI = 0,
        ChangeFooter = 1,
        ChangeLeft = 2,
    }

    public FullScreenUIStacker stacker = null!;
    public UIHeaderFooter headerFooter = null!;
    public FullScreenUIFooter footer = null!;

    /// <summary>Not every feature has a guide.</summary>
    public FullScreenUILeft? left;

    /// <summary>0 for none.</summary>
    public int bgmId;

    /// <summary>Seconds before the music begins.</summary>
    public float bgmDelay;

    Interlude? music;
    IFullScreenUILeft? host;

    public FullScreenUIStacker Stacker => stacker;

    protected override void OnCreate()
    {
        ServiceLocator<IWorldSpaceUI>.Instance?.OnStackChangedFullScreenUI(isVisible: false);
        if (CommonUI.IsValid)
            CommonUI.I.AddEscapableStacker(stacker);
        stacker.Bind(this);
        if (left?.npcCapture is { } guide)
            guide.OnSetup += npc => host?.NpcMewkin = npc;
    }

    /// <summary>The header's own motions are there by now.</summary>
    protected override void OnStart() => headerFooter.Show();

    protected override void OnDestroy()
    {
        ServiceLocator<IWorldSpaceUI>.Instance?.OnStackChangedFullScreenUI(isVisible: true);
        if (CommonUI.IsValid)
            CommonUI.I.RemoveEscapableStacker(stacker);
        stacker.Unbind(this);
    }

    [EventHandler(Event.ChangeUI)]
    public void OnUIChanged(IFullScreenUI? ui)
    {
        if (ui is not { UseHeader: true })
            return;
        headerFooter.Transform.SetAsLastSibling();
        headerFooter.ChangeTitle(ui.Title);
    }

    [EventHandler(Event.ChangeFooter)]
    public void OnFooterChanged(IFullScreenUIFooter? footer)
    {
        if (footer is not null)
            UpdateFooter(footer.FooterParam);
    }

    [EventHandler(Event.ChangeLeft)]
    public void OnLeftChanged(IFullScreenUILeft? left)
    {
        host = left;
        if (left is null)
            return;
        UpdateLeft(left.WallType, left.WallRoot, left.BalloonType, left.BalloonText);
        left.NpcMewkin = this.left?.Npc;
    }

    public void UpdateFooter(FullScreenUIFooter.Param param)
    {
        footer.Clear();
        footer.SetupContents(param);
    }

    public void UpdateLeft(
        FullScreenUILeft.WallType wallType, Transform? wallRoot, FullScreenUILeft.BalloonType balloonType, string balloonText)
    {
        left?.SetupWall(wallType, wallRoot);
        left?.SetupBalloon(balloonType, balloonText);
    }

    /// <summary>The same as the back key.</summary>
    public void OnClickBack() => CommonUI.I.Escape(stacker);

    public void PlayBgm()
    {
        StopBgm();
        if (bgmId >= 1)
            music = SoundManager.I.BGM.Bring(bgmId, new() { delay = bgmDelay }).EndWith(this);
    }

    public void StopBgm()
    {
        music?.Dispose();
        music = null;
    }
}
