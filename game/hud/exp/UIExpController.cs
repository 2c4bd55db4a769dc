using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's level in this area, and how far the next one is. It notices when the player has risen.</summary>
public sealed partial class UIExpController : Component
{
    public enum AnchorPosition
    {
        Default = 0,
        Center = 1,
        MultipleEditMode = 2,
    }

    const float GaugeUpDuration = 0.5f;
    const int Unknown = -1;

    /// <summary>So much to the left of the middle, coins fit beside it.</summary>
    const float RoomForPurse = 60f;

    public RectTransform levelTrans = null!;
    public Label levelText = null!;

    /// <summary>What swells when experience arrives.</summary>
    public RectTransform[] expAnimTranses = [];

    public SlicedImageFillHorizon expGauge = null!;
    public SceneObject expTextRoot = null!;
    public Label expText = null!;
    public UIExpIcon expIcon = null!;
    public SceneObject gaugeLvMax = null!;
    public float addAnimationScale = 1.4f,
        addAnimationDuration = 0.14f,
        playExpCollectSEDelayTime = 0.1f,
        multipleEditModePosXOffset = 200f,
        multipleEditModePosYOffset = -136f;

    /// <summary>Experience on its way here, by who brings it.</summary>
    readonly Dictionary<string, uint> temporaryExp = [];

    int currentLevel = Unknown, currentAreaId = Unknown;
    uint currentExp, currentNextExp;
    float expInitialScale = Unknown;
    Tween? expSequence;
    TweenSequence? expAddSequence;
    AudioHandler? gaugeUpAudioHandler;
    AnchorPosition? currentAnchorPosition;
    Vector2 defaultPosition;
    float defaultAnchorMinX, defaultAnchorMaxX;

    public RectTransform LevelTargetRect => levelTrans;
    public bool EnableUpdate { get; set; } = true;

    public uint CurrentExp
    {
        get
        {
            var sum = currentExp;
            foreach (var (_, exp) in temporaryExp)
                sum += exp;
            return sum;
        }
    }

    static UserArea? Area => ServerDataManager.I.UserArea.GetByAreaId(PlayerArea.Id);

    protected override void OnCreate() => InitAnchor();

    /// <summary>Shows what the player has now. Whoever grants experience calls it once the server has answered.</summary>
    /// <param name="isImmediate">Without counting.</param>
    /// <param name="onFinishUpdateExp">Always called, also when nothing has changed.</param>
    public void UpdateExp(bool isImmediate, Action? onFinishUpdateExp = null)
    {
        if (Area is { } area)
        {
            if (currentLevel < 0 || currentAreaId != area.AreaId)
                TakeOver(area);
            else if (EnableUpdate && (area.Level != currentLevel || area.Exp != CurrentExp))
            {
                if (IsLevelUpDirection)
                    isReserveExpUpdate = true;
                else if (isImmediate)
                    Jump(area);
                else
                {
                    Move(area, onFinishUpdateExp).Forget();
                    return;
                }
            }
        }
        onFinishUpdateExp?.Invoke();
    }

    /// <summary>Without any ado.</summary>
    void TakeOver(UserArea area)
    {
        StopGauge();
        (currentAreaId, currentLevel, CompleteLvpDirectorLv) = (area.AreaId, area.Level, area.Level);
        (currentExp, currentNextExp) = ((uint)area.Exp, (uint)area.NextExp);
        ApplyLevel();
        ApplyExp();
        expIcon.UpdateIcon();
        // A new level of the island that the player has left is celebrated there, and news doesn't wait for that.
        if (!IsExistLevelUpData)
            TellTheRest();
    }

    void Jump(UserArea area)
    {
        StopGauge();
        (currentExp, currentNextExp) = ((uint)area.Exp, (uint)area.NextExp);
        ApplyExp();
        if (area.Level > currentLevel)
            OnLevelUp();
    }

    /// <summary>A new level first fills the gauge to its end; the rest follows when the player has seen what it brought.</summary>
    async Task Move(UserArea area, Action? onFinish)
    {
        // More may arrive while it still counts: that is one movement to the ear.
        expSequence?.Kill();
        try
        {
            if (area.Level <= currentLevel)
            {
                PlayGaugeUpSE();
                await TryMoveExpGauge((uint)area.Exp);
            }
            else if (await MoveAllExpGauge())
                OnLevelUp();
        }
        finally
        {
            onFinish?.Invoke();
        }
    }

    /// <returns>False when something else has taken over the gauge.</returns>
    async Task<bool> TryMoveExpGauge(uint exp)
    {
        var tween = expSequence = Tweens.FromTo(currentExp, exp, GaugeUpDuration, shown =>
        {
            currentExp = (uint)MathF.Round(shown);
            ApplyExp();
            UpdateExpSEVolume();
        }).Ease(Engine.Ease.Linear).EndWith(this);
        await tween;
        if (expSequence == tween)
            ReleaseGaugeUpSE();
        return tween.IsCompleted;
    }

    /// <summary>A level is full.</summary>
    Task<bool> MoveAllExpGauge() => TryMoveExpGauge(currentNextExp);

    void StopGauge()
    {
        expSequence?.Kill();
        ReleaseGaugeUpSE();
    }

    public void ApplyLevel()
    {
        levelText.Text = $"{currentLevel}";
        UpdateLevelCap();
    }

    public void ApplyExp()
    {
        var exp = CurrentExp;
        expGauge.FillAmount = currentNextExp == 0 ? 0f : (float)exp / currentNextExp;
        expText.Text = string.Format(TextHolder.I.Get(TextIdGame.NeedExp) ?? "{0}", currentNextExp > exp ? currentNextExp - exp : 0);
    }

    /// <summary>Nothing more is needed where the player can't rise any further.</summary>
    public void UpdateLevelCap()
    {
        var isMax = ServerDataManager.I.User?.IsLevelMax() == true;
        gaugeLvMax.SetActive(isMax);
        expTextRoot.SetActive(!isMax);
    }

    /// <summary>A short jump of joy when something arrives.</summary>
    public void PlayExpAddAnimation(Action? onEnd = null)
    {
        expAddSequence?.Kill();
        if (expInitialScale < 0)
            expInitialScale = expAnimTranses[0].LocalScale.X;
        expAddSequence = new TweenSequence()
            .Append(Tweens.FromTo(expInitialScale, addAnimationScale, addAnimationDuration, Scale))
            .Append(Tweens.FromTo(addAnimationScale, expInitialScale, addAnimationDuration, Scale))
            .Call(() => onEnd?.Invoke())
            .EndWith(this);
    }

    void Scale(float scale) => expAnimTranses.SetTweenScaleList(scale);

    public void AddTemporaryExp(string key, uint value)
    {
        if (value != 0 && key != "")
            temporaryExp[key] = value;
    }

    /// <param name="key">Who brought it.</param>
    /// <param name="isPrefix">All whose key begins with it.</param>
    public void RemoveTemporaryExp(string key, bool isPrefix)
    {
        if (key == "" || temporaryExp.Count == 0)
            return;
        temporaryExp.Remove(key);
        if (isPrefix)
            foreach (var other in temporaryExp.Keys.ToArray())
                if (other.StartsWith(key, StringComparison.Ordinal))
                    temporaryExp.Remove(other);
        if (temporaryExp.Count == 0)
            ApplyExp();
    }

    public void DelayedPlayExpCollectSE() => SoundEffects.Play(SE_ID.UI_GetExp, playExpCollectSEDelayTime);

    static float GaugeVolume => GameUI.I.Top.IsVisible(TransitionAnchor.Exp) ? 1f : 0f;

    public void PlayGaugeUpSE()
    {
        ReleaseGaugeUpSE();
        if (SoundManager.IsValid)
            gaugeUpAudioHandler = SoundManager.I.SE.Play(
                SE_ID.UI_GaugeUp, AudioSEController.DefaultOption with { isLoop = true, volume = GaugeVolume });
    }

    public void UpdateExpSEVolume()
    {
        if (gaugeUpAudioHandler is { IsValid: true } sound)
            sound.Volume = GaugeVolume;
    }

    public void ReleaseGaugeUpSE()
    {
        gaugeUpAudioHandler?.Release(isImmidiate: false);
        gaugeUpAudioHandler = null;
    }

    public void InitAnchor()
    {
        var rect = Owner.RectTransform;
        (defaultPosition, defaultAnchorMinX, defaultAnchorMaxX) = (rect.AnchoredPosition, rect.AnchorMin.X, rect.AnchorMax.X);
        currentAnchorPosition = AnchorPosition.Default;
    }

    /// <summary>Makes room for what some screens show in its place.</summary>
    public void ChangeAnchor(AnchorPosition anchor)
    {
        if (currentAnchorPosition == anchor)
            return;
        currentAnchorPosition = anchor;
        var (position, min, max) = anchor switch
        {
            AnchorPosition.Center => (defaultPosition with { X = -RoomForPurse }, 0.5f, 0.5f),
            AnchorPosition.MultipleEditMode => (
                defaultPosition + new Vector2(multipleEditModePosXOffset, multipleEditModePosYOffset), defaultAnchorMinX,
                defaultAnchorMaxX),
            _ => (defaultPosition, defaultAnchorMinX, defaultAnchorMaxX),
        };
        var rect = Owner.RectTransform;
        (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { X = min }, rect.AnchorMax with { X = max });
        rect.AnchoredPosition = position;
    }
}
