using Engine.UI;

namespace Mewkin2;

/// <summary>A Mewkin that could come to work. Dragged upwards, it hangs from the finger until it is dropped.</summary>
public sealed class UIPlacementMewkinItem : UIPickListItemBase
{
    public new sealed class Data : UIPickListItemBase.Data
    {
        public PlayerMewkin mewkin = null!;

        /// <summary>The house that it would leave.</summary>
        public string? busyPlace;

        /// <summary>Called with the finger's place on the screen.</summary>
        public Action<PlayerMewkin, Vector2>? OnDropAt;
    }

    const float FlightSpeed = 1600f, ShortestFlight = 0.15f;

    public UIMewkinManekin face = null!;
    public Label nameText = null!;
    public SceneObject busyRoot = null!;
    public Label busyText = null!;

    Data? Card => data as Data;

    protected override SceneObject DragTarget => face.Owner;
    protected override Vector2 DragOffset => new(0f, 110f);

    protected override bool UpdateDataImpl(UIPickListItemBase.Data? data)
    {
        if (Card is not { mewkin.IsGone: false } card)
            return false;
        face.Setup(card.mewkin);
        nameText.Text = card.mewkin.Data.Name;
        busyRoot.SetActive(card.busyPlace is not null);
        busyText.Text = card.busyPlace ?? "";
        return false;
    }

    protected override void OnPickImpl(PointerEvent e)
        => SoundEffects.Play(GlobalRandom.Range(0, 2) == 0 ? SE_ID.Placement_Mewkin_Pick_Girl : SE_ID.Placement_Mewkin_Pick_Boy);

    protected override void OnDropImpl(PointerEvent e)
    {
        ResetIcon();
        Card?.OnDropAt?.Invoke(Card.mewkin, e.Position);
    }
}
