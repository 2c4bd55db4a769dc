using Mewkin2.Net;

namespace Mewkin2;

public partial class UIDropItem
{
    /// <summary>What the bar asks the screen that it belongs to. Almost everything may be left out.</summary>
    public sealed class Param
    {
        /// <summary>Looks at what is dragged, and catches it.</summary>
        public MewkinBase? Mewkin { get; set; }

        /// <summary>One for each slot.</summary>
        public IDroppableItem?[]? DropItems { get; set; }

        /// <summary>The material has been handed over.</summary>
        public Action<Item?, bool>? OnSelect { get; set; }

        /// <summary>How many of it can still fly there.</summary>
        public Func<int, int>? GetNeedCount { get; set; }

        /// <summary>How many of it are still asked for.</summary>
        public required Func<int, int> GetNeedDeliverCount { get; set; }

        /// <summary>Nothing more of it is needed.</summary>
        public Func<int, bool>? IsDeliveried { get; set; }

        /// <summary>The screen's last word on a drop; it may set the material aside there.</summary>
        public required Func<UIDropItemCellBase, bool, bool> CanDrop { get; set; }

        /// <summary>Whether something was dropped where it belongs.</summary>
        public Action<bool>? OnTryDropItem { get; set; }

        /// <summary>The last icon of a volley has set off.</summary>
        public Action? OnLastItemDropped { get; set; }
        public Action? OnCompleteSelectDirector { get; set; }

        /// <summary>What the Mewkin does at first, while it waits, when it has everything, and while something is dragged.</summary>
        public string? LookAtStartSequencePath { get; set; }
        public string? LookAtSequencePath { get; set; }
        public string? LookAtEndSequencePath { get; set; }
        public string? AimingSequencePath { get; set; }

        public Vorneth.CanvasUIExtension.UIStacker? Stacker { get; set; }

        /// <summary>Changes what the cells are told.</summary>
        public Func<UIDropItemCellBase.Param, UIDropItemCellBase.Param>? CustomParameter { get; set; }

        /// <summary>The player wants to go where more is to be had.</summary>
        public Action<UIItemLackDialog.TransitionParam>? OnTapLackExplanationDialogMove { get; set; }
        public Action<int, int>? OnRequestShowLackDialog { get; set; }
        public Func<UIItemLackDialog.Param, UIItemLackDialog.Param?>? OnCreateItemLaciDialogParam { get; set; }

        /// <summary>From this level of the player on anything can be handed over.</summary>
        public int UserLevelLimit { get; set; }

        /// <summary>Everything is on its way: nothing more is offered.</summary>
        public Func<bool>? IsDeilivering { get; set; }
    }

    /// <summary>How a dragged icon flies on by itself.</summary>
    [Serializable]
    public sealed class DropAnimationParam
    {
        /// <summary>In units of the layout a second; 0 for no flight.</summary>
        public float AnimationSpeed;
        public Vector2 OffsetPosition;
        public Ease MoveEase = Ease.OutQuad;
        public float RotateY;
        public Ease RotateEase = Ease.OutQuad;
    }

    /// <summary>The place of one material, with a cell for having some and one for having none.</summary>
    [Serializable]
    public sealed class CellItem
    {
        public SceneObject EnableCellObj = null!, DisableCellObj = null!;

        public UIDropItemCellBase EnableCell => EnableCellObj.Get<UIDropItemCellBase>()!;
        public UIDropItemCellBase DisableCell => DisableCellObj.Get<UIDropItemCellBase>()!;

        [field: NotSaved] public Func<IDroppableItem?, int>? CalcDroppableCount { get; set; }
        [field: NotSaved] public IDroppableItem? DroppableItem { get; set; }

        public bool IsEnough => CalcDroppableCount?.Invoke(DroppableItem) > 0;
        public UIDropItemCellBase CurrentCell => IsEnough ? EnableCell : DisableCell;

        /// <summary>Exactly one of the two.</summary>
        public void ShowCurrent()
        {
            var isEnough = IsEnough;
            EnableCellObj.SetActive(isEnough);
            DisableCellObj.SetActive(!isEnough);
        }

        public void AllHide()
        {
            EnableCellObj.SetActive(false);
            DisableCellObj.SetActive(false);
        }

        public void SetTouchEnabled(bool enabled)
        {
            EnableCell.SetTouchEnabled(enabled);
            DisableCell.SetTouchEnabled(enabled);
        }
    }

    /// <summary>A small effect of the bar, which knows it by a label. One that isn't there is simply not seen.</summary>
    [Serializable]
    public sealed class Effect : IDisposable
    {
        public string Label = "";
        public int EffectId = -1;

        ParticleEffect? effect;

        public bool IsPlaying => effect is { IsGone: false, IsPlaying: true };

        public Task Load(CancellationToken token = default)
            => EffectManager.IsValid ? EffectManager.I.Preload(EffectId, token) : Task.CompletedTask;

        public void Play(Transform parent)
        {
            Stop();
            effect ??= EffectManager.IsValid && EffectManager.I.IsLoaded(EffectId) ? EffectManager.I.Rent(EffectId) : null;
            if (effect is null)
                return;
            effect.Transform.SetParent(parent);
            effect.Transform.LocalPosition = Vector3.Zero;
            effect.Play();
        }

        public void Stop()
        {
            if (IsPlaying)
                effect!.Stop();
        }

        public void UnLoad()
        {
            if (effect is not null)
                EffectManager.ReturnEffect(effect);
            (effect, EffectId) = (null, -1);
        }

        public void Dispose() => UnLoad();
    }
}
