using System.Collections;
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Owns every character on the field, and ticks them in the order in which they came. After all updates their animations
/// have the last word.
/// </summary>
[FrameOrder(ManagerOrder.Characters)]
public sealed partial class CharaManager : CharaManagerBase, ICharaManager, IFieldMewkins
{
    public const int DefaultSkinId = 100;

    /// <summary>Far above the island, Mewkins stand model for screens.</summary>
    const float PictureHeight = 1000f;

    [Saved] int[] commonNPCIDs = [];

    public Transform CachedTransform => Transform;
    public TextBalloonControl TextBalloonControl { get; } = new();

    StoreCustomerControl? storeCustomerControl;
    public ChatControl? ChatControl { get; private set; }

    /// <summary>Now and then, one of the player's Mewkins has something to say.</summary>
    [field: Saved] public bool HasChats { get; set; }

    /// <summary>How far spine and head turn to what a Mewkin looks at.</summary>
    public float spineAimWeight = 0.4f, headAimWeight = 0.8f;

    /// <summary>What shows a personality, each in its way.</summary>
    internal RandomActionData?[] PersonalityAction { get; private set; } = [];

    /// <summary>Those whom every area has are there.</summary>
    public bool IsCompleteInitUniqueNPC { get; private set; }

    protected override void OnCreate()
    {
        ServiceLocator<ICharaManager>.Provide(this);
        ServiceLocator<IFieldMewkins>.Provide(this);
        InitIconCache();
        if (!MewkinUIManager.IsValid)
            new SceneObject(nameof(MewkinUIManager), Transform) { Transform = { LocalPosition = new Vector3(0, PictureHeight, 0) } }
                .Add<MewkinUIManager>();
    }

    public CharaIconCache IconCache { get; private set; } = null!;

    void InitIconCache() => IconCache = Owner.Add<CharaIconCache>();

    /// <summary>Brings the player's Mewkins of the current area onto the field.</summary>
    public IEnumerator Prepare()
    {
        ChatControl = HasChats ? new ChatControl() : null;
        yield return PrepareResources();
        yield return TaskSteps.Run(async () => PersonalityAction =
        [
            await ServiceLocator<IContentLoader>.Instance.FindAsync<RandomActionData>(PlayerMewkin.Path_PersonalityAI),
        ]);
        yield return TaskSteps.Run(() => InitUniqueNPC(DestroyToken));
        yield return CreatePlayerMewkins(ServerDataManager.I.UserChara.GetAllCurrentArea());
        InitStoreCustomerControl();
        StartAdvent();
        PrepareThings();
        if (DecoManager.IsValid)
            StateCommunication.PrepareGatherings();
        TextBalloonControl.Prepare();
        Owner.GetOrAdd<Newcomers>();
    }

    void InitStoreCustomerControl()
    {
        storeCustomerControl = new StoreCustomerControl(DestroyToken);
        storeCustomerControl.InitField(DestroyToken).Forget();
    }

    /// <summary>After this, Mewkins can be made.</summary>
    public IEnumerator PrepareResources()
    {
        yield return LoadResourceHolder();
        InitFace(Resource!.MewkinBaseTemplate);
    }

    /// <summary>All faces are cut from the sheets of the first Mewkin.</summary>
    void InitFace(Template mewkin)
    {
        if (FaceHolder is null)
            InitFace(MeshOf(CharaModelControl.EyeName), MeshOf(CharaModelControl.MouthName));

        Mesh MeshOf(string part) => mewkin.Root.FindByName(part)?.Get<MeshRenderer>()?.Mesh
            ?? throw new InvalidOperationException($"{mewkin.Name} has no {part}");
    }

    protected override void OnUpdate()
    {
        if (ServiceLocator<IGameSession>.Instance?.IsPause == true)
            return;
        // Characters come and go within their own ticks.
        for (var i = 0; i < charas.Count; i++)
            Tick(charas[i]);
        foreach (var manekin in manekinMewkins)
            if (manekin.IsAlive() && manekin.IsStateTutorial)
                Tick(manekin);
        storeCustomerControl?.Update();
        ChatControl?.Update();
        UpdateObservers();
    }

    /// <summary>One who fails costs the others nothing.</summary>
    static void Tick(CharaBase chara)
    {
        try
        {
            chara.Execute();
        }
        catch (Exception error)
        {
            Faults.Report(error, chara, "a character's frame");
        }
    }

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < charas.Count; i++)
            try
            {
                charas[i].LateExecute();
            }
            catch (Exception error)
            {
                Faults.Report(error, charas[i], "a character's late frame");
            }
        storeCustomerControl?.LateUpdate();
    }
}
