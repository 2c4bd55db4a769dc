using Engine.UI;
using Mewkin2.AnimationCommandParam;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>One finished product. It pops up, shakes now and then, and bounces when it is taken.</summary>
public sealed class UICollectItemOnFacilityIconCell : Component, IPointerUp
{
    const int SequenceIndex_In = 0, SequenceIndex_Shake = 1;

    public Transform iconBG = null!;
    public Image iconBGImage = null!;
    public UIAddColor iconBGAddColor = null!;
    public Image Image = null!;
    public Button Button = null!;
    public SimpleTweenSequencePlayer TweenSequencePlayer = null!;
    public AnimationCommandController commandAnimation = null!;
    public SceneObject newIcon = null!;

    /// <summary>The bounce, over seconds: the disc and the product on it each have their own.</summary>
    public Curve? collectTapBgScaleX, collectTapBgScaleY, collectTapBgRotationZ, collectTapIconScaleX, collectTapIconScaleY;

    /// <summary>Told when the cell comes or goes.</summary>
    [NotSaved] public Action? Changed;

    IUserFacilityCreation? currentCreation;
    Func<UICollectItemOnFacilityIconCell, IUserFacilityCreation, bool>? onClick;
    float collectTimer;

    /// <summary>It holds a product.</summary>
    public bool IsUsing => currentCreation is not null;

    /// <summary>The product has been taken.</summary>
    public bool IsClicked { get; private set; }

    /// <summary>The player begins here; others follow.</summary>
    public bool IsFirstCollect { get; private set; }

    /// <summary>It follows by itself.</summary>
    public bool IsExistLateCollectRoutine { get; private set; }

    /// <summary>Seconds that it has waited to follow.</summary>
    public float CurrentCollectTimer { get; private set; }

    public Vector2 Middle => new(Transform.Position.X, Transform.Position.Y);

    public string? GetUniqueID() => currentCreation?.UserFacilityCreationId;

    public void Setup(
        IUserFacilityCreation creation, Func<UICollectItemOnFacilityIconCell, IUserFacilityCreation, bool> onClick, bool isNew)
    {
        this.onClick = onClick;
        if (creation.UserFacilityCreationId == GetUniqueID())
            return;
        currentCreation = creation;
        IsClicked = false;
        IsFirstCollect = false;
        IsExistLateCollectRoutine = false;
        EndBounce();
        newIcon.SetActive(isNew);
        if (FieldManager.Here is { } area)
            (iconBGImage.Color, iconBGAddColor.AddColor) = (area.CollectItemIconColor, area.CollectItemIconAddColor);
        ShowIcon(creation).Forget();
    }

    /// <summary>Products without a picture aren't shown.</summary>
    async Task ShowIcon(IUserFacilityCreation creation)
    {
        if (creation.GetItem() is not { } item)
            return;
        var icon = await item.LoadIconAsync(cancellation: DestroyToken);
        if (creation != currentCreation)
            return;
        Image.Sprite = icon;
        Owner.SetActive(true);
        Changed?.Invoke();
        TweenSequencePlayer.Play(SequenceIndex_In);
    }

    protected override void OnUpdate()
    {
        if (IsExistLateCollectRoutine && (CurrentCollectTimer += Time.deltaTime) >= collectTimer)
            Collect(isFirst: false);
    }

    /// <summary>It appears anew when the island comes into view again.</summary>
    public void OnVisible()
    {
        if (IsUsing && !IsClicked && Owner.Active)
            TweenSequencePlayer.Play(SequenceIndex_In);
    }

    public void Shake()
    {
        if (IsUsing && !IsClicked && Owner.Active && TweenSequencePlayer.PlayingSequnece is null)
            TweenSequencePlayer.Play(SequenceIndex_Shake);
    }

    public void OnClick()
    {
        if (!IsClicked)
            Collect(isFirst: !IsExistLateCollectRoutine);
    }

    /// <summary>The cells lie over each other like cards: a finger that slips onto the next one has tapped all the same.</summary>
    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        if (e.Over.OrNull()?.FindInParents<UICollectItemOnFacilityIconCell>() is not null)
            e.ClickWhereItIs();
    }

    /// <param name="isFirst">The player begins with this one.</param>
    public void Collect(bool isFirst)
    {
        if (currentCreation is not { } creation || IsClicked)
            return;
        IsFirstCollect = isFirst;
        IsClicked = onClick?.Invoke(this, creation) ?? true;
        IsExistLateCollectRoutine = false;
    }

    public void LateCollect(float delay)
    {
        if (IsUsing && !IsClicked && Owner.ActiveSelf)
            (IsExistLateCollectRoutine, CurrentCollectTimer, collectTimer) = (true, 0f, delay);
    }

    public void SetCollectTimer(float timer) => collectTimer = timer;

    public void PlayCollectAnimation()
    {
        (IsClicked, IsExistLateCollectRoutine) = (true, false);
        if (Owner.Active)
            PlayCollectItem().Forget();
        else
            Clear(isImmediate: true);
    }

    async Task PlayCollectItem()
    {
        var (creation, isOver) = (currentCreation, false);
        newIcon.SetActive(false);
        commandAnimation.StartRoutine(commandAnimation.ExecuteCommandsParallel(
        [
            new CommandScaleCurve
            {
                TargetTrans = iconBG, CurveX = collectTapBgScaleX, CurveY = collectTapBgScaleY, baseScale = Vector3.One,
            },
            new CommandRotateEularCurve { TargetTrans = iconBG, EularCurveZ = collectTapBgRotationZ },
            new CommandScaleCurve
            {
                TargetTrans = Image.Transform,
                CurveX = collectTapIconScaleX,
                CurveY = collectTapIconScaleY,
                baseScale = Vector3.One,
            },
        ], () => isOver = true));
        // Commands that are hidden on their way never tell of their end.
        await Wait.Until(() => isOver || !Owner.Active || creation != currentCreation, DestroyToken);
        if (creation == currentCreation)
            Clear(isImmediate: true);
    }

    void EndBounce()
    {
        commandAnimation.StopAllRoutines();
        (iconBG.LocalScale, iconBG.LocalEuler, Image.Transform.LocalScale) = (Vector3.One, Vector3.Zero, Vector3.One);
    }

    /// <summary>The cell waits for the next product.</summary>
    public void Clear(bool isImmediate)
    {
        if (!isImmediate && Owner.Active)
        {
            PlayCollectAnimation();
            return;
        }
        currentCreation = null;
        onClick = null;
        IsClicked = false;
        IsExistLateCollectRoutine = false;
        TweenSequencePlayer.Stop();
        if (!Owner.ActiveSelf)
            return;
        Owner.SetActive(false);
        Changed?.Invoke();
    }

    /// <summary>The point of the island behind the cell, as far away as the house.</summary>
    public Vector3 CalcIconWorldPosition(Vector3 house)
    {
        var camera = CameraManager.I.Main;
        return camera.ScreenToWorldPoint(new Vector3(Middle, camera.WorldToScreenPoint(house).Z));
    }
}
