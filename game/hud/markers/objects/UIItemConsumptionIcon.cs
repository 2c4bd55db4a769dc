/*
 * Shows a spent amount with its currency icon at a fixed place in the world, plays one sequence
 * with a sound, and closes itself when that sequence ends. OnOpen needs a Data, since it casts the
 * parameter, and takes everything from it once.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>What something has cost rises from it and fades.</summary>
public sealed class UIItemConsumptionIcon : WorldSpaceUIBase
{
    public sealed class Data
    {
        public ItemCategory Type;
        public int ConsumptionCount;
        public Vector3 WorldPos;
        public UIGoldIcon.Type? GoldIconType;

        /// <summary>Lines up or down, where two amounts are shown.</summary>
        public float LineHeightRate;
    }

    public UICurrencyIcon currencyIcon = null!;
    public Label text = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public RectTransform lineHeightOffsetRoot = null!;
    public float lineHeight = 70f, palySEDelay = 0.4f;

    Vector3 worldPos;

    protected override IEnumerator? OnOpen(object? param)
    {
        var data = (Data)param!;
        worldPos = data.WorldPos;
        text.Text = $"-{(data.Type == ItemCategory.Coin ? Utility.FormatNumber(data.ConsumptionCount) : data.ConsumptionCount.ToString())}";
        // With a lineHeight of 70, rates of 0.5 and -0.5 put two amounts 35 up and 35 down, one
        // full line apart.
        lineHeightOffsetRoot.AnchoredPosition = new Vector2(0f, lineHeight * data.LineHeightRate);
        currencyIcon.ChangeIcon(data.Type);
        // Has to come after ChangeIcon, which sets the icon by category; without a GoldIconType
        // that choice stands.
        if (data.GoldIconType is { } gold)
            currencyIcon.ChangeGoldIcon(gold);
        SoundEffects.Play(
            UIGameTopHeader.GetViewType(data.Type) == UIGameTopHeader.ViewType.Gold ? SE_ID.UI_Consume_Ruby : SE_ID.UI_Register,
            palySEDelay);
        // Not awaited, so opening ends at once while Play lives on to close the icon.
        Play().Forget();
        return null;
    }

    async Task Play()
    {
        await sequencePlayer.PlayAsync(0);
        Close();
    }

    protected override Vector3 GetWorldPosition() => worldPos;
}
