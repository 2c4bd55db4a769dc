/*
 * Shows one pickup prize on a mannequin that a finger can turn. Setup switches on the loading sign
 * and asks manekin to build the character in the clothes that Dress puts together. When it is
 * built, OnReady hides the sign, keeps the mannequin and gives it its first angle. From then on
 * OnDrag turns mewkinRoot through Turn, which also decides whether the mannequin's aim is obeyed
 * or ignored. isDrag and isAiming carry the state from one call to the next.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// A Mewkin that shows new clothes from all sides: the player turns it with a
/// finger, and while it faces the player it looks up.
/// </summary>
public sealed class UILotteryPickupItem : Component, IPointerClick
{
    const float FacingYaw = 180f;

    /// <summary>Degrees for each unit of the layout that the finger moves.</summary>
    public float rotateRate = 0.95f;

    /// <summary>
    /// X and Z are the greatest lean in degrees, which Turn scales by the angle; Y is the yaw at
    /// which a new mannequin starts.
    /// </summary>
    public float defaultAngleX = 10f, defaultAngleZ = 10f, defaultAngleY = 158f;

    /// <summary>So far to the side it still looks at the player.</summary>
    public float dragAimStopValue = 50f;

    public float aimStopDuration = 0.3f;
    public UIMewkinManekin manekin = null!;
    public UILoadingItem loading = null!;
    public InputHandler inputHandler = null!;
    public Transform mewkinRoot = null!;

    /// <summary>
    /// Layout X of the finger at the last drag event, so that each event turns by the step since
    /// then and not by the whole way.
    /// </summary>
    float prevDragPos;
    bool isAiming, isDrag;
    ManekinMewkin? manekinMewkin;

    protected override void OnCreate()
    {
        inputHandler.onBeginDrag += OnBeginDrag;
        inputHandler.onDrag += OnDrag;
    }

    public void Setup(LotteryRecommendation item)
    {
        // A drag begun on the previous prize ends here, and turning needs a new OnBeginDrag.
        isDrag = false;
        if (item.Type != LotteryRecommendationType.CharaModel)
            return;
        loading.Owner.SetActive(true);
        manekin.Setup(new UIMewkinManekin.Param
        {
            CharaId = item.MannequinCharaId,
            ModelSet = Dress(item),
            OnEndCreateManekin = OnReady,
            NeedBase = true,
            PersonalityId = ServerDataManager.I.Chara.Get(item.MannequinCharaId)?.PersonalityId ?? 0,
        });
    }

    /// <summary>The clothes over what it usually wears.</summary>
    static CharaModelSet Dress(LotteryRecommendation item)
    {
        // The ids below are written to a new set, not to the one that ServerDataManager holds. A
        // character without a known set starts from an empty one.
        var charaModelSet = ServerDataManager.I.Chara.Get(item.MannequinCharaId)?.CharaModelSet is { } usual
            ? new CharaModelSet(usual)
            : new CharaModelSet();
        // A missing list counts as empty. An unknown id, or a type without a case here, changes
        // nothing, and of two ids of one type the later wins.
        foreach (var id in item.MannequinObjectIds ?? [])
            switch (ServerDataManager.I.CharaModel.Get(id)?.Type)
            {
                case CharaModelType.Head:
                    charaModelSet.HeadModelId = id;
                    break;
                case CharaModelType.Body:
                    charaModelSet.BodyModelId = id;
                    break;
                case CharaModelType.FaceAccessory:
                    charaModelSet.FaceAccessoryId = id;
                    break;
            }
        return charaModelSet;
    }

    void OnReady(ManekinMewkin mewkin)
    {
        loading.Owner.SetActive(false);
        manekinMewkin = mewkin;
        // Set before Turn, so the mannequin counts as aiming already: 158 is 22 degrees from 180,
        // within 50, and Turn makes no aim call. With a default yaw of 100 it would call IgnoreAim
        // at once.
        isAiming = true;
        Turn(defaultAngleY);
    }

    /// <summary>It leans a little as it turns.</summary>
    void Turn(float yaw)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        // At 180 degrees the cosine is -1 and the sine 0, so X is 10 and Z is 0; at 90 degrees X
        // is 0 and Z is -10.
        mewkinRoot.LocalEuler = new Vector3(-defaultAngleX * cos, yaw, -defaultAngleZ * sin);
        // The limit itself is outside: with 50, yaws between 130 and 230 face the player, but 130
        // and 230 don't.
        var faces = MathF.Abs(yaw - FacingYaw) < dragAimStopValue;
        // The aim is switched only when the side changes, not on each drag event. Without a living
        // mannequin isAiming stays as it was.
        if (faces == isAiming || !manekinMewkin.IsAlive())
            return;
        isAiming = faces;
        if (faces)
            manekinMewkin.Model.ObeyAim(aimStopDuration);
        else
            manekinMewkin.Model.IgnoreAim(aimStopDuration);
    }

    public void OnPointerClick(PointerEvent e) => manekinMewkin.OrNull()?.ShowOff().Forget();

    void OnBeginDrag(Vector2 position) => (isDrag, prevDragPos) = (true, position.X);

    void OnDrag(Vector2 position, Vector2 delta)
    {
        // A filled shield ends the drag for good; when it clears, the finger has to begin anew.
        if (CommonUI.I.Shield.IsFilled)
            isDrag = false;
        if (!isDrag)
            return;
        // Dividing by the canvas scale turns the finger's way into layout units. At scale 1, 100
        // units to the right take 95 degrees off the yaw.
        var yaw = mewkinRoot.LocalEuler.Y - (position.X - prevDragPos) / Canvas.ScaleAt(Transform) * rotateRate;
        prevDragPos = position.X;
        // In C# the remainder keeps the sign, so 360 is added before the second one: -10 becomes
        // 350. Turn compares with 180 and needs a yaw from 0 up to 360.
        Turn((yaw % 360f + 360f) % 360f);
    }
}
