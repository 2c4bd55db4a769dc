namespace Mewkin2;

public sealed partial class MoveAnimal
{
    /// <summary>It walks a little, nibbles, and looks around.</summary>
    public sealed class StateWork_Move : StateWork
    {
        public enum MoveState
        {
            Wait = 0,
            Move = 1,
            LeftRotate = 2,
            RightRotate = 3,
            Eat = 4,
        }

        const float Company = 0.75f;

        static readonly Dictionary<MoveState, MoveState[]> MoveStateLotTable = new()
        {
            [MoveState.Wait] = [MoveState.Eat, MoveState.Move, MoveState.LeftRotate, MoveState.RightRotate],
            [MoveState.Move] = [MoveState.Eat, MoveState.LeftRotate, MoveState.RightRotate, MoveState.Wait],
            [MoveState.LeftRotate] = [MoveState.Eat, MoveState.Move, MoveState.Wait],
            [MoveState.RightRotate] = [MoveState.Eat, MoveState.Move, MoveState.Wait],
            [MoveState.Eat] = [MoveState.Move, MoveState.Wait],
        };

        MoveState currentMoveState;
        float moveDelay;

        MoveAnimal Animal => (MoveAnimal)Owner;

        public override void Start()
        {
            base.Start();
            ChangeMoveState(MoveState.Eat);
        }

        public override void Update()
        {
            MoveUpdate();
            base.Update();
        }

        void MoveUpdate()
        {
            moveDelay -= Time.deltaTime;
            if (moveDelay < 0f)
            {
                LotMoveState();
                return;
            }
            var body = Animal.Transform;
            var (place, turn) = (body.LocalPosition, body.LocalEuler);
            switch (currentMoveState)
            {
                case MoveState.Move:
                    body.LocalPosition = place + Vector3.Transform(Vector3.UnitZ, body.LocalRotation) * Animal.walkSpeed * Time.deltaTime;
                    if (!IsFree(body.LocalPosition))
                    {
                        body.LocalPosition = place;
                        ChangeMoveState(Random.Shared.Next(2) == 0 ? MoveState.LeftRotate : MoveState.RightRotate);
                    }
                    break;
                case MoveState.LeftRotate or MoveState.RightRotate:
                    body.LocalEuler = new Vector3(
                        0f, turn.Y + (currentMoveState == MoveState.LeftRotate ? -1f : 1f) * Animal.rotateSpeed * Time.deltaTime,
                        0f);
                    break;
            }
        }

        /// <summary>Neither the fence nor anybody else is there.</summary>
        bool IsFree(Vector3 place)
        {
            if (MathF.Abs(place.X) > Animal.range.X || MathF.Abs(place.Z) > Animal.range.Y)
                return false;
            var cells = ((FacilityProductionControl)Animal.owner).ProductionCells;
            for (var i = 0; i < cells.Count; i++)
                if (cells[i] != Animal && Vector3.Distance(cells[i].Transform.LocalPosition, place) is var near && near < Company
                    && near < Vector3.Distance(cells[i].Transform.LocalPosition, Animal.Transform.LocalPosition))
                    return false;
            return true;
        }

        void LotMoveState()
        {
            var next = MoveStateLotTable[currentMoveState];
            ChangeMoveState(next[Random.Shared.Next(next.Length)]);
        }

        void ChangeMoveState(MoveState state)
        {
            currentMoveState = state;
            moveDelay = state switch
            {
                MoveState.Move => Between(Animal.minWalkTime, Animal.maxWalkTime),
                MoveState.LeftRotate or MoveState.RightRotate => Between(Animal.minRotateTime, Animal.maxRotateTime),
                MoveState.Eat => Between(3f, 10f),
                _ => Between(1f, 10f),
            };
            Animal.Show(
                isMove: state is MoveState.Move or MoveState.LeftRotate or MoveState.RightRotate, isEat: state == MoveState.Eat,
                isSleep: false);
        }

        static float Between(float from, float to) => float.Lerp(from, to, Random.Shared.NextSingle());
    }
}
