using Vorneth.Sequences;
using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>It leads the player through a lesson: it stands at its place, and a balloon over it says what to do.</summary>
public sealed class StateTutorial : MewkinStateBase<MewkinBase>, IStateTapHandler, IRequireParameter<StateTutorial.Param>
{
    public enum Type
    {
        Wait = 0,
        TextBalloon = 1,
        MissionIcon = 2,
    }

    public sealed class Param(Type type, TypeParamBase? typeParam, PositionData[]? positionData, bool stayPositionData)
    {
        public Type Type = type;
        public TypeParamBase? TypeParam = typeParam;
        public PositionData[]? PositionData = positionData;

        /// <summary>It stays where it is.</summary>
        public bool StayPositionData = stayPositionData;
    }

    public abstract class TypeParamBase
    {
        /// <summary>Played as long as the balloon shows.</summary>
        public Sequence? LoopSequence;
    }

    public sealed class TextBalloonParam : TypeParamBase
    {
        public string Text = "";
    }

    public sealed class MissionIconParam : TypeParamBase
    {
        /// <summary>The talk that a tap begins.</summary>
        public string TalkAssetName = "";
    }

    /// <summary>Where it stands in an area.</summary>
    [Serializable]
    public sealed class PositionData
    {
        public int AreaId;
        public Vector3 Position, Rotation;
    }

    /// <summary>Out of sight, where it has no place.</summary>
    static readonly Vector3 Position_Hide = new(0, -200, 0);

    PositionData[]? areaByPositionData;
    UIMissionBalloon? missionBalloon;
    UIMissionNotificationIcon? missionNotificationIcon;

    public Param? Parameter { get; set; }
    public PositionData[]? AreaBypositionData => areaByPositionData;

    /// <summary>The lesson's own; another step clears it.</summary>
    public bool IsStandBy { get; set; }

    static int CurrentAreaId => FieldManager.Here?.AreaId ?? 0;

    public override void Start() => Init();

    public void Change(Param parameter)
    {
        Parameter = parameter;
        Init();
    }

    void Init()
    {
        StandStill();
        if (Parameter!.StayPositionData)
            Parameter.PositionData = areaByPositionData;
        else
        {
            areaByPositionData = Parameter.PositionData;
            Restart();
        }
        if (Parameter.Type == Type.MissionIcon && Parameter.TypeParam is MissionIconParam)
            StartMissionIcon();
        else if (Parameter.Type == Type.TextBalloon && Parameter.TypeParam is TextBalloonParam balloon)
            StartTextBalloon(balloon);
        IsStandBy = false;
    }

    void StandStill()
    {
        Owner.Director?.Stop();
        Owner.MoveControl.MovePause();
    }

    /// <summary>In another area it has another place.</summary>
    public void Restart()
    {
        StandStill();
        if (TryGetPositionData(CurrentAreaId, out var place))
            (Owner.CachedTransform.Position, Owner.CachedTransform.Rotation) =
                (place.Position, Angles.FromEuler(place.Rotation.X, place.Rotation.Y, place.Rotation.Z));
        else
            Owner.CachedTransform.Position = Position_Hide;
    }

    public void SetupPositionData(PositionData[]? places)
    {
        areaByPositionData = places;
        Parameter?.PositionData = places;
    }

    public bool TryGetPositionData(int areaId, [NotNullWhen(true)] out PositionData? place)
        => (place = Array.Find(areaByPositionData ?? [], place => place.AreaId == areaId)) is not null;

    /// <summary>It will stand where it is now, or where it is told, when it comes back to this area's place.</summary>
    public static PositionData[]? ReloadCurrentPositionData(MewkinBase? mewkin, PositionData[]? places, Vector3? position = null)
    {
        if (!mewkin.IsAlive() || places is null)
            return null;
        if (Array.Find(places, static place => place.AreaId == CurrentAreaId) is { } here)
        {
            here.Position = position ?? mewkin.CachedTransform.Position;
            if (position is null)
                here.Rotation = mewkin.CachedTransform.Euler;
        }
        return places;
    }

    public static PositionData[]? CreateData(PositionData[]? places)
        => places is null
            ? null
            : Array.ConvertAll(
                places,
                static place => new PositionData { AreaId = place.AreaId, Position = place.Position, Rotation = place.Rotation });

    void StartTextBalloon(TextBalloonParam balloon)
    {
        Close(ref missionNotificationIcon);
        if (balloon.LoopSequence is { } loop && Owner.Director is { } director)
        {
            director.Prepare(loop, false);
            director.Play(loop, PlayerMode.Loop);
        }
        if (missionBalloon is { } open)
        {
            open.Show();
            open.ChangeText(balloon.Text);
        }
        else if (GameUI.IsValid)
            missionBalloon = (UIMissionBalloon)GameUI.I.WorldSpaceUI.Open(
                WorldSpaceUIType.MissionBalloon, new UIMissionBalloon.Data(Owner, balloon.Text));
    }

    void StartMissionIcon()
    {
        CloseBalloons();
        if (GameUI.IsValid)
            missionNotificationIcon = (UIMissionNotificationIcon)GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.MissionNotification,
                new UIMissionNotificationIcon.Param { Target = Owner, IsTutorialCharactor = true, OnTap = TapAction });
    }

    public void ChangeText(string text)
    {
        if (missionBalloon is null)
            return;
        missionBalloon.ChangeText(text);
        if (Parameter?.TypeParam is TextBalloonParam balloon)
            balloon.Text = text;
    }

    public void CloseBalloon()
    {
        CloseBalloons();
        if (Parameter is { } param)
            (param.Type, param.TypeParam) = (Type.Wait, null);
    }

    void CloseBalloons()
    {
        Close(ref missionNotificationIcon);
        Close(ref missionBalloon);
    }

    static void Close<T>(ref T? balloon) where T : WorldSpaceUIBase
    {
        balloon.OrNull()?.Close();
        balloon = null;
    }

    public void TapAction()
    {
        if (Parameter is not { Type: Type.MissionIcon } param)
            return;
        Close(ref missionNotificationIcon);
        if (param.TypeParam is MissionIconParam icon && Owner is PlayerMewkin player)
            ServiceLocator<ITalks>.Instance?.Start(player, icon.TalkAssetName, isGetExp: false);
        param.Type = Type.Wait;
    }

    public override void Finish()
    {
        Owner.Director?.Stop();
        Owner.MoveControl.MoveResume();
        Close(ref missionBalloon);
    }
}
