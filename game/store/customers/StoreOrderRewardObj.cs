/*
 * Dresses the reward in a customer's hand, changing its look only for puzzle passes on an object
 * that has an item renderer. SetupReward starts Setup without waiting for it: body and badge are
 * set at once, and the icon of the ticket's main reward follows when it has loaded.
 */
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What a customer pays with. A puzzle ticket looks like that very ticket.</summary>
public sealed class StoreOrderRewardObj : HoldObject
{
    // None on anything but a ticket.
    public Renderer? itemRenderer, baseRenderer, badgeRenderer;
    public Texture? spriteNormal, spriteSilver, spriteGold, spriteRainbow, spriteCombo, spriteAll;
    public Texture? badgeNormal, badgeSilver, badgeGold, badgeRainbow, badgeCombo, badgeAll;

    internal Tween? ScaleTween { get; set; }

    /// <summary>What it was made from.</summary>
    internal string Path { get; set; } = "";

    public void SetupReward(Reward reward) => Setup(reward.Type, reward.Id).Forget();

    public async Task Setup(ItemCategory category, int id)
    {
        if (itemRenderer is null || category != ItemCategory.PuzzlePass)
            return;
        var ticket = ServerDataManager.I.PuzzlePass.Get(id);
        // The type is checked before the rarity: a Gold ticket of type ComboProblem gets the combo
        // pictures. A null ticket ends at the normal ones.
        var (body, badge) = LookOf(ticket);
        badgeRenderer?.Owner.SetActive(ticket is { IsProblem: true });
        SetTexture(baseRenderer, body);
        SetTexture(badgeRenderer, badge);
        if (ticket?.GetMainReward() is not { } main)
            return;
        // The object may be destroyed during the wait, hence the token and the check for a living
        // renderer afterwards.
        var icon = await main.Type.GetTexture2D(main.Id, DestroyToken);
        if (itemRenderer.IsAlive())
            SetTexture(itemRenderer, icon);
    }

    (Texture? Body, Texture? Badge) LookOf(PuzzlePass? ticket) => ticket switch
    {
        { PuzzlePassType: PuzzlePassType.ErasingAllProblem } => (spriteAll, badgeAll),
        { PuzzlePassType: PuzzlePassType.ComboProblem } => (spriteCombo, badgeCombo),
        { Rarity: PuzzlePassRarity.Rainbow } => (spriteRainbow, badgeRainbow),
        { Rarity: PuzzlePassRarity.Gold } => (spriteGold, badgeGold),
        { Rarity: PuzzlePassRarity.Silver } => (spriteSilver, badgeSilver),
        _ => (spriteNormal, badgeNormal),
    };

    static void SetTexture(Renderer? renderer, Texture? texture)
    {
        // Only the first material is changed; without a renderer or a material nothing happens.
        if (renderer?.Materials.FirstOrDefault() is { } material)
            material.MainTexture = texture;
    }
}
