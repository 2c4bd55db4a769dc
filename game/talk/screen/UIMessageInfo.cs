using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a panel beside the answers is to show.</summary>
public abstract class UIMessageInfoParamBase
{
    public Action? OnOpened, OnClose;
}

/// <summary>A small panel beside the answers of a talk.</summary>
public abstract class UIMessageInfoBase : Component
{
    public UITransitionTweenAnimation? transitionTweenAnimation;

    protected virtual Task OnOpen(CancellationToken cancellation) => Task.CompletedTask;
    protected virtual void OnClose() { }
    public virtual Vector2 PositionOffset => Vector2.Zero;
    public abstract void Close(Action? onComplete);
    public abstract void Open(UIMessageInfoParamBase param);
}

public abstract class UIMessageInfoBase<T> : UIMessageInfoBase where T : UIMessageInfoParamBase
{
    [NotSaved] protected T? param;

    public sealed override void Open(UIMessageInfoParamBase param) => OpenParam(param as T);

    public void OpenParam(T? param)
    {
        this.param = param;
        OpenImpl().Forget();
    }

    async Task OpenImpl()
    {
        await OnOpen(DestroyToken);
        await Wait.NextFrame();
        if (IsGone)
            return;
        if (transitionTweenAnimation is { CanShow: true } transition)
        {
            await Wait.For(done => transition.Show(done.Invoke), DestroyToken);
        }
        param?.OnOpened?.Invoke();
    }

    public sealed override void Close(Action? onComplete)
    {
        if (transitionTweenAnimation is { CanHide: true } transition)
            transition.Hide(Finish);
        else
            Finish();

        void Finish()
        {
            OnClose();
            param?.OnClose?.Invoke();
            onComplete?.Invoke();
        }
    }
}

/// <summary>What somebody would like to have.</summary>
public sealed class UIMessageInfoMissionDelivery : UIMessageInfoBase<UIMessageInfoMissionDelivery.Param>
{
    public static readonly string AssetPath = "UI/Communication/SelectButton/Communication_MissionDelivery";

    public sealed class Param(IMewkinData mewkinData, UserMission userMission) : UIMessageInfoParamBase
    {
        public readonly IMewkinData mewkinData = mewkinData;
        public readonly UserMission userMission = userMission;
    }

    public UIMissionContentPartsBase uiMissionContentPartTargetData = null!;
    public UIMissionItem? uiMissionItem;

    protected override Task OnOpen(CancellationToken cancellation)
    {
        uiMissionContentPartTargetData.SetMissionData(param!.userMission, isClearDataCast: false);
        uiMissionContentPartTargetData.UpdateData();
        return Task.CompletedTask;
    }

    public void OnClickOrderDetailButton() { }
}

/// <summary>What somebody would give for it.</summary>
public sealed class UIMessageInfoMissionReward : UIMessageInfoBase<UIMessageInfoMissionReward.Param>
{
    public static readonly string AssetPath = "UI/Communication/SelectButton/Communication_MissionReward";

    public sealed class Param(IMewkinData mewkinData, UserMission userMission) : UIMessageInfoParamBase
    {
        public readonly IMewkinData mewkinData = mewkinData;
        public readonly UserMission userMission = userMission;
    }

    public UIMissionContentPartReward uiMissionContentPartReward = null!;
    public UIMissionContentPartOtherRewards otherRewards = null!;
    public UIMissionItem[] uiMissionItems = [];

    protected override Task OnOpen(CancellationToken cancellation)
    {
        foreach (var part in (UIMissionContentPartsBase[])[uiMissionContentPartReward, otherRewards])
        {
            part.SetMissionData(param!.userMission, isClearDataCast: false);
            part.UpdateData();
        }
        return Task.CompletedTask;
    }

    public void OnClickOrderDetailButton(int idx) { }
}

/// <summary>Who somebody is, and what it does best.</summary>
public sealed class UIMessageInfoMewkin : UIMessageInfoBase<UIMessageInfoMewkin.Param>
{
    public static readonly string AssetPath = "UI/Communication/SelectButton/Communication_MewkinDetail";

    public sealed class Param(IMewkinData mewkinData) : UIMessageInfoParamBase
    {
        public readonly IMewkinData mewkinData = mewkinData;
    }

    [Serializable]
    public sealed class ParamData
    {
        public SceneObject ObjRoot = null!;
        public CharaParam Param;
    }

    public Label textPersonarlity = null!;
    public ParamData[] paramDataList = [];

    protected override Task OnOpen(CancellationToken cancellation)
    {
        var mewkin = param!.mewkinData;
        if (mewkin.UniqueProfile is { } profile)
            textPersonarlity.Text = ServerDataManager.I.CharaPersonality.Get(profile.PersonalityId)?.Name ?? "";
        if (UserCharaParamView.GetHighestParam(mewkin) is { } best)
            ShowParam((CharaParam)best.Id);
        return Task.CompletedTask;
    }

    public void ShowParam(CharaParam param)
    {
        foreach (var data in paramDataList)
            data.ObjRoot.SetActiveCheck(data.Param == param);
    }
}

/// <summary>Holds one panel at most.</summary>
public sealed class UIMessageInfoControl : Component
{
    UIMessageInfoBase? currentInfo;

    public void Create(UIMessageInfoParamBase param)
    {
        Close();
        var path = param switch
        {
            UIMessageInfoMewkin.Param => UIMessageInfoMewkin.AssetPath,
            UIMessageInfoMissionReward.Param => UIMessageInfoMissionReward.AssetPath,
            UIMessageInfoMissionDelivery.Param => UIMessageInfoMissionDelivery.AssetPath,
            _ => null,
        };
        if (path is null)
            return;
        currentInfo = Assets.Load<Template>(path).Instantiate<UIMessageInfoBase>(Transform);
        currentInfo.Transform.LocalPosition = new Vector3(currentInfo.PositionOffset, 0);
        currentInfo.Open(param);
    }

    public void Close()
    {
        if (currentInfo is not { } info)
            return;
        currentInfo = null;
        info.Close(() => Utility.DestroySceneObject(info));
    }
}
