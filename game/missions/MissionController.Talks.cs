using Multilingual;

namespace Mewkin2;

// What talks ask about missions, and about those who talk of them.
public sealed partial class MissionController
{
    /// <summary>By this name talks about wishes ask for the last words of whoever tells them.</summary>
    public const string ClosingWords = "CLOSING";

    const int DefaultPersonalityId = 1;

    /// <summary>By personality.</summary>
    static readonly TextIdGame[] closings =
    [
        TextIdGame.Wish_Closing_Calm, TextIdGame.Wish_Closing_Lively, TextIdGame.Wish_Closing_Clingy,
        TextIdGame.Wish_Closing_Earnest, TextIdGame.Wish_Closing_Curious, TextIdGame.Wish_Closing_Cool,
    ];

    /// <summary>Where somebody stands who thanks the player.</summary>
    /// <param name="pos">On the field.</param>
    /// <param name="angleY">Towards the player.</param>
    public readonly record struct TalkPoint(Vector3 pos, float angleY);

    /// <summary>A flag that talk scripts ask for.</summary>
    public static bool GetFragFromKey(string key) => key == "IsFree";

    /// <summary>One of the talks that suit the personality, or the mission, by chance.</summary>
    public static string? GetMisisonTalkID(int type, int conditionId)
    {
        List<int> fitting = [];
        for (var i = FindTalk(type, conditionId); i >= 0; i = FindTalk(type, conditionId, i + 1))
            fitting.Add(i);
        return fitting.Count == 0 ? null : Data.FreeTalks.GetAllByList()[fitting[GlobalRandom.Range(0, fitting.Count)]].AssetName;
    }

    /// <returns>Its place among all talks; -1 if none from there on suits.</returns>
    static int FindTalk(int type, int conditionId, int from = 0)
    {
        var talks = Data.FreeTalks.GetAllByList();
        for (var i = from; i < talks.Count; i++)
            if (talks[i].Type == type && talks[i].ConditionId == conditionId)
                return i;
        return -1;
    }

    static string ClosingOf(MewkinBase mewkin) => Text(closings[GetMewkinPersonalityId(mewkin) - DefaultPersonalityId]);

    /// <param name="story">Some stories have a place of their own.</param>
    public static TalkPoint GetTalkPoint(int story = 0)
    {
        var area = FieldManager.I.CurrentArea!;
        var stage = Array.Find(area.StoryStages, stage => stage.Stories.Contains(story))?.Point ?? area.MissionAchievedTalkData?.Point;
        var place = stage?.Position
            ?? FieldManager.I.Path.GetNearWalkablePoint(
                area.CachedTransform.Position, isPassThrough: true, minRange: 0)?.WorldPos ?? default;
        return new TalkPoint(place, AngleBetween(place, CameraManager.I.Main.transform.Position));
    }

    static float AngleBetween(Vector3 from, Vector3 to)
    {
        var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)));
    }

    /// <summary>The player's own Mewkin of that kind, or else one that was put up for a screen.</summary>
    public static MewkinBase? GetOrderChara(int charaMasterId)
    {
        var charas = ServiceLocator<ICharaManager>.Instance;
        return (MewkinBase?)Array.Find(charas.GetAllPlayerMewkin(), mewkin => ((IMewkinData)mewkin.Data).CharaMasterId == charaMasterId)
            ?? Array.Find(charas.GetAllManekins(), manekin => manekin.MewkinData?.CharaMasterId == charaMasterId);
    }

    public static int GetMewkinPersonalityId(MewkinBase? mewkin) => mewkin is PlayerMewkin or ManekinMewkin
        ? mewkin.MewkinData?.UniqueProfile?.PersonalityId ?? DefaultPersonalityId
        : DefaultPersonalityId;
}
