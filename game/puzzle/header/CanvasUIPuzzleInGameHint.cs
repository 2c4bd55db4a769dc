/*
 * Plays a short visit: a character moves through a sequence in a capture image, holding the
 * ticket, and with a recommendation two balloons pop up. Play leads it all: it resets the picture
 * and the balloons, loads the sequence, fetches the visitor, hangs the ticket on the model and
 * waits for the end. End then takes the ticket back and switches the object off. The balloons run
 * beside the sequence under DestroyToken, not under Play's token.
 */
using Engine.Rendering;
using Mewkin2.Net;
using UI.TweenAnimation;
using Sequence = Vorneth.Sequences.Sequence;

namespace Mewkin2.Puzzle;

/// <summary>A visitor who comes by with the ticket, and has an idea or none.</summary>
public sealed class CanvasUIPuzzleInGameHint : CanvasUIBase
{
    public enum Type
    {
        Recommend = 0,
        NoRecommend = 1,
    }

    public enum BalloonType
    {
        Recommend = 0,
        Exclamation = 1,
        Max = 2,
    }

    public enum Transition
    {
        In = 0,
        Out = 1,
    }

    public enum MaterialType
    {
        BackGround = 0,
        ItemIcon = 1,
    }

    /// <summary>How the ticket looks in one grade.</summary>
    [Serializable]
    public sealed class MaterialData
    {
        public PuzzlePassRarity Rarity;
        public Material Material = null!;
        public SceneObject Star = null!;
    }

    const int ID_NPC = 99;
    /// <summary>
    /// Taken off the sequence's length, in its own time unit: one of 5 counts as over at 4.9.
    /// </summary>
    const float EndShare = 0.1f;

    /// <summary>
    /// By Type: 0 for a visit with an idea, 1 for one without.
    /// </summary>
    static readonly string[] Path_Animation = ["facility/seq_mk_puzzle_hint", "facility/seq_mk_puzzle_nohint"];
    static readonly Vector3 Mewkin_Start_Pos = new(-640, 0, 0);

    public float _exclamationShowTime = 1f;
    public float _recommendShowTime = 1f;
    public MewkinCaptureImage _mewkinCaptureImage = null!;
    public MewkinCaptureImage _ticketCaptureImage = null!;

    // Both by BalloonType
    public SimpleTweenSequencePlayer[] _sequencePlayer = [];
    public SceneObject[] _popUpObject = [];

    public SceneObject _ticketObject = null!;
    public MeshRenderer? _ticketRenderer;
    public MaterialData[] _ticketMaterialData = [];

    /// <summary>However the visit ends, the visitor goes home.</summary>
    public async Task Play(Type type, UserPuzzlePass pass, Action? onComplete, CancellationToken token)
    {
        _mewkinCaptureImage.Transform.LocalPosition = Mewkin_Start_Pos;
        foreach (var (balloon, player) in _popUpObject.Zip(_sequencePlayer))
        {
            // PlayBalloon leaves its balloon switched off, so each is switched on again and
            // skipped through Out to start from there.
            balloon.SetActive(true);
            player.Play((int)Transition.Out);
            player.Skip();
        }
        var sequence = await AssetBundleResources.LoadAsync<Sequence>(Path_Animation[(int)type]);
        if (await ServiceLocator<ICharaManager>.Instance.GetUniqueNPCAndCreateIfNotExists(ID_NPC, token) is not { } visitor)
            return;
        try
        {
            visitor.Show(isImmediate: true);
            _mewkinCaptureImage.ChangeMewkin(visitor);
            visitor.Director?.Prepare([sequence]);
            visitor.Director?.Play(sequence);
            // After ChangeMewkin, since the ticket is hung on the model that the capture image
            // gives.
            PlayTicket(type, pass);
            if (type == Type.Recommend)
                foreach (var balloon in (BalloonType[])[BalloonType.Exclamation, BalloonType.Recommend])
                    PlayBalloon(balloon, DestroyToken).Forget();
            // A missing or stopped director also ends the wait, so a visit without one doesn't
            // hang.
            await Wait.Until(
                () => visitor.Director is not { IsPlaying: true } director || director.Time >= sequence.Duration - EndShare,
                token);
        }
        finally
        {
            // The component may be gone when the wait is cancelled, and End touches its objects. A
            // cancelled wait also passes by onComplete.
            if (this.IsAlive())
                End();
        }
        onComplete?.Invoke();
    }

    void End()
    {
        // Taken back before the capture image lets go of the model the ticket hangs on.
        _ticketObject.Transform.SetParent(Transform);
        _ticketObject.SetActive(false);
        _mewkinCaptureImage.Release();
        Owner.SetActive(false);
    }

    public void PlayTicket(Type type, UserPuzzlePass pass)
    {
        var isHeld = type is Type.Recommend or Type.NoRecommend;
        _ticketCaptureImage.Owner.SetActive(isHeld);
        if (!isHeld)
            return;
        _ticketObject.SetActive(true);
        _ticketObject.SetLayerRecursively(LayerDefine.UI);
        var ticket = _ticketObject.Transform;
        ticket.SetParent(_mewkinCaptureImage.GetMewkinModelTransform());
        (ticket.LocalPosition, ticket.LocalRotation, ticket.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        if (pass.PuzzlePass is { } record)
            Dress(record);
        _ticketObject.Find<SimpleTweenSequencePlayer>(inactive: true)?.Play(0);
    }

    void Dress(PuzzlePass ticket)
    {
        // Clears the star of an earlier grade, as only the matching one is lit below.
        AllHiddenTicketStar();
        if (_ticketRenderer is null)
            return;
        // A copy to change and hand back whole; it needs both slots of MaterialType, 0 and 1.
        Material?[] materials = [.. _ticketRenderer.Materials];
        if (GetMaterialData(ticket.Rarity) is { } look)
        {
            materials[(int)MaterialType.BackGround] = look.Material;
            look.Star.SetActive(true);
        }
        new LatestIcon().Load(ticket, sprite => materials[(int)MaterialType.ItemIcon]?.MainTexture = sprite?.Texture);
        _ticketRenderer.SetMaterials(materials);
    }

    /// <summary>
    /// Null for a grade without an entry; Dress then keeps the background and lights no star.
    /// </summary>
    public MaterialData? GetMaterialData(PuzzlePassRarity rarity) => Array.Find(_ticketMaterialData, data => data.Rarity == rarity);

    public void AllHiddenTicketStar()
    {
        foreach (var look in _ticketMaterialData)
            look.Star.SetActive(false);
    }

    public async Task PlayBalloon(BalloonType type, CancellationToken token)
    {
        await PlayImpl(type, (int)Transition.In, token);
        await Wait.Seconds(
            type switch { BalloonType.Recommend => _recommendShowTime, BalloonType.Exclamation => _exclamationShowTime, _ => 0f },
            token);
        await PlayImpl(type, (int)Transition.Out, token);
        _popUpObject[(int)type].SetActive(false);
    }

    Task PlayImpl(BalloonType type, int index, CancellationToken token) => _sequencePlayer[(int)type].PlayAsync(index, token: token);
}
