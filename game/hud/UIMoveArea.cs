using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Tells on the way to an island when the player was there last.</summary>
public sealed class UIMoveArea : Component
{
    public CanvasGroup canvasGroup = null!;
    public Image areaImage = null!;
    public Label infoText = null!;
    public SimpleTweenSequencePlayer tweenAnimationPlayer = null!;

    /// <summary>Counts the journeys: a picture that comes after its own is dropped.</summary>
    int journey;

    Transform? home;

    protected override void OnCreate() => (canvasGroup.Alpha, home) = (0f, Transform.Parent);

    public IDisposable Show(int areaId)
    {
        var shown = new Journey(this, ++journey);
        if (ServerDataManager.I.UserArea.GetByAreaId(areaId) is { ExitAt: { } exit } && exit != default
            && ServerDataManager.I.Area.Get(areaId) is { } area)
        {
            infoText.Text = string.Format(TextHolder.I.Get(TextIdGame.Area_Time_Info) ?? "{0}", exit);
            ShowPicture(area, journey).Forget();
        }
        return shown;
    }

    async Task ShowPicture(Net.Area area, int own)
    {
        var icon = await area.LoadIconAsync();
        if (own != journey || !this.IsAlive())
            return;
        // Clouds lie over everything else on the way.
        Transform.SetParent(CommonUI.I.FrontUI, keepWorld: false);
        (areaImage.Sprite, canvasGroup.Alpha) = (icon, 1f);
        tweenAnimationPlayer.Play(0);
    }

    void Hide(int own)
    {
        if (own != journey || !this.IsAlive())
            return;
        journey++;
        tweenAnimationPlayer.Stop();
        canvasGroup.Alpha = 0f;
        Transform.SetParent(home, keepWorld: false);
    }

    sealed class Journey(UIMoveArea banner, int own) : IDisposable
    {
        public void Dispose() => banner.Hide(own);
    }
}
