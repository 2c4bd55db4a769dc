using Engine.Animation;

namespace Mewkin2;

/// <summary>Wanders about its pen, nibbles, and looks around.</summary>
public sealed class MoveAnimal : AnimalBase
{
    enum MoveState { Wait, Move, LeftRotate, RightRotate, Eat }

    const float Company = 0.55f;

    const string AnimatorParam_Move = "IsMove", AnimatorParam_Eat = "IsEat", AnimatorParam_Sleep = "IsSleep";

    static readonly Dictionary<MoveState, MoveState[]> MoveStateLotTable = new()
    {
        [MoveState.Wait] = [MoveState.Eat, MoveState.Move, MoveState.LeftRotate, MoveState.RightRotate],
        [MoveState.Move] = [MoveState.Eat, MoveState.LeftRotate, MoveState.RightRotate, MoveState.Wait],
        [MoveState.LeftRotate] = [MoveState.Eat, MoveState.Move, MoveState.Wait],
        [MoveState.RightRotate] = [MoveState.Eat, MoveState.Move, MoveState.Wait],
        [MoveState.Eat] = [MoveState.Move, MoveState.Wait],
    };

    public Animator animator = null!;

    /// <summary>How it joins the others.</summary>
    public AnimationClip? animalAddAnimClip;

    public float minWalkTime = 1f, maxWalkTime = 3f, walkSpeed = 0.15f, rotateSpeed = 20f, minRotateTime = 3f, maxRotateTime = 5f;

    /// <summary>Half the size of the ground that it shares with the others, around the middle of its farm.</summary>
    public Vector2 range = new(1.3f, 1.1f);

    /// <summary>It has just been brought here.</summary>
    [field: NotSaved] public bool IsNeedAppearAnimation { get; set; }

    MoveState moveState;
    float moveDelay;

    protected override void OnRest() => Show(isMove: false, isEat: false, isSleep: true);

    protected override void OnStartWork() => ChangeMoveState(MoveState.Eat);

    protected override void OnWork()
    {
        moveDelay -= Time.deltaTime;
        if (moveDelay < 0f)
        {
            LotMoveState();
            return;
        }
        var (place, turn) = (Transform.LocalPosition, Transform.LocalEuler);
        switch (moveState)
        {
            case MoveState.Move:
                Transform.LocalPosition = place + Vector3.Transform(Vector3.UnitZ, Transform.LocalRotation) * walkSpeed * Time.deltaTime;
                if (!IsFree(Transform.LocalPosition))
                {
                    Transform.LocalPosition = place;
                    ChangeMoveState(Random.Shared.Next(2) == 0 ? MoveState.LeftRotate : MoveState.RightRotate);
                }
                break;
            case MoveState.LeftRotate or MoveState.RightRotate:
                Transform.LocalEuler = new Vector3(0f, turn.Y + (moveState == MoveState.LeftRotate ? -1f : 1f) * rotateSpeed * Time.deltaTime, 0f);
                break;
        }
    }

    public async Task IfNeedPlayAddAnimation(CancellationToken token)
    {
        if (!IsNeedAppearAnimation || animalAddAnimClip is null)
            return;
        IsNeedAppearAnimation = false;
        var player = Owner.Add<ClipPlayer>();
        player.Play(animalAddAnimClip);
        await Wait.Until(() => !player.IsPlaying, token);
        player.Destroy();
    }

    /// <summary>Neither the fence nor anybody else is there.</summary>
    bool IsFree(Vector3 place)
    {
        if (MathF.Abs(place.X) > range.X || MathF.Abs(place.Z) > range.Y)
            return false;
        var cells = ((FacilityProductionControl)owner).ProductionCells;
        for (var i = 0; i < cells.Count; i++)
            if (cells[i] != this && Vector3.Distance(cells[i].Transform.LocalPosition, place) is var near && near < Company && near < Vector3.Distance(cells[i].Transform.LocalPosition, Transform.LocalPosition))
                return false;
        return true;
    }

    void LotMoveState()
    {
        var next = MoveStateLotTable[moveState];
        ChangeMoveState(next[Random.Shared.Next(next.Length)]);
    }

    void ChangeMoveState(MoveState state)
    {
        moveState = state;
        moveDelay = state switch
        {
            MoveState.Move => Between(minWalkTime, maxWalkTime),
            MoveState.LeftRotate or MoveState.RightRotate => Between(minRotateTime, maxRotateTime),
            MoveState.Eat => Between(3f, 10f),
            _ => Between(1f, 10f),
        };
        Show(isMove: state is MoveState.Move or MoveState.LeftRotate or MoveState.RightRotate, isEat: state == MoveState.Eat, isSleep: false);
    }

    static float Between(float from, float to) => float.Lerp(from, to, Random.Shared.NextSingle());

    void Show(bool isMove, bool isEat, bool isSleep)
    {
        animator.SetBool(AnimatorParam_Move, isMove);
        animator.SetBool(AnimatorParam_Eat, isEat);
        animator.SetBool(AnimatorParam_Sleep, isSleep);
    }
}
