/*
 * Shows one place of the deck and owns the manekin pictured in it. Init dresses a mascot first, so
 * that a manekin exists even for an empty place. Setup and SetupAI wait for that manekin before
 * they dress it as the player's Mewkin or start its state machine. Taps go back to the deck with
 * the index from Init.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>A place in the deck, with the Mewkin who has it.</summary>
public sealed class UIPuzzleMewkinDeckCell : Component
{
    const int MascotId = 100;

    public SceneObject enableRoot = null!;
    public MewkinCaptureImage captureImage = null!;
    public Label nameText = null!;
    public SceneObject disableRoot = null!;

    Action<int>? onTap, onLongTap;
    int index;
    ManekinMewkin? manekin;

    public string? UserCharId { get; set; }
    public Blackboard? Blackboard => manekin.OrNull()?.Blackboard;

    static ICharaManager Characters => ServiceLocator<ICharaManager>.Instance;

    public void Init(int index, Action<int>? onTap, Action<int>? onLongTap)
    {
        (this.index, this.onTap, this.onLongTap) = (index, onTap, onLongTap);
        Make().Forget();
    }

    async Task Make()
    {
        // Without the mascot no manekin is made here, and the waits in Setup and SetupAI go on
        // until the cell is destroyed.
        if (!ServerDataManager.I.Chara.TryGet(MascotId, out var mascot))
            return;
        await Dress(mascot, MascotId, null);
        captureImage.ChangeMewkin(manekin);
    }

    /// <summary>
    /// Passes the present manekin along, if there is one, and keeps whichever the callback
    /// delivers.
    /// </summary>
    Task Dress(Chara chara, int skinId, CharaModelSet? clothes)
        => TaskSteps.Await(
            (Component)Characters, Characters.CreateManekin(chara, manekin.OrNull(), made => manekin = made, skinId, clothes));

    public async Task Setup(string? userCharaId)
    {
        // Set before the lookup and the waits, so StartPuzzle in the deck can count this place at
        // once.
        UserCharId = userCharaId;
        var data = string.IsNullOrEmpty(userCharaId) ? null : ServerDataManager.I.UserChara.Get(userCharaId);
        enableRoot.SetActive(data is not null);
        disableRoot.SetActive(data is null);
        if (data is null || Characters.GetPlayerMewkinById(userCharaId!)?.MewkinData is not { CharaMaster: { } chara } mewkin)
            return;
        // Hidden until the clothes are on, so that nobody sees the mascot or the previous Mewkin
        // change.
        captureImage.Owner.SetActive(false);
        nameText.Text = data.Name;
        await Wait.Until(() => manekin.IsAlive(), DestroyToken);
        await Dress(chara, mewkin.CharaSkinId, mewkin.GetCharaModelSet());
        captureImage.Owner.SetActive(true);
    }

    public async Task SetupAI(IRootAI ai)
    {
        await Wait.Until(() => manekin.IsAlive(), DestroyToken);
        manekin!.StartPuzzle(ai);
    }

    public void OnTapCell() => onTap?.Invoke(index);
    public void OnLongTapCell() => onLongTap?.Invoke(index);

    protected override void OnDestroy()
    {
        // The manekin is handed back to the manager, which may itself be gone already.
        if (manekin.IsAlive())
            ServiceLocator<ICharaManager>.Instance?.RemoveManekinModel(manekin);
    }
}
