/*
 * Sends the request that ends a running trip early, and brings the friends back on the site once
 * the server has agreed. The site comes in Param and must have a UserExpedition when Hurry runs.
 * An empty answer leaves site and caller untouched.
 */
using System.Collections;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The friends come back at once, for rubies.</summary>
public sealed class UIExpeditionTimeSaving : UITripTimeSaving<UIExpeditionTimeSaving.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public required ExpeditionControl ExpeditionControl;
        public Action? OnReduceTime;
    }

    public const string AssetPath = "UI/Expedition/Expedition_TimeSaving_Dialog";

    /// <summary>Where they are.</summary>
    public UIExpeditionLocationItem location = null!;

    Param param = null!;

    protected override TextIdGame NameId => TextIdGame.Expedition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        Begin(param!.ExpeditionControl);
        location.Setup(param.ExpeditionControl.UserExpedition?.Expedition, null);
        return null;
    }

    protected override async Task Hurry()
    {
        var site = param.ExpeditionControl;
        // Who was back already comes without a word.
        if (await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ExpeditionReduceTimeApi
        {
            Param = { UserExpeditionGroupId = site.UserExpedition!.UserExpeditionGroupId, GoldAmount = Balance },
        }, isSheild: true) is null)
            return;
        // Moves the finish back by the whole rest time, so with a rest of 600 seconds the trip
        // counts as over since 600 seconds ago.
        site.SkipExpedition(isSkipReturnAnimation: true);
        // Comes after the skip, so the caller finds the site already changed.
        param.OnReduceTime?.Invoke();
    }
}
