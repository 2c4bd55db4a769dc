using Mewkin2.Net;

namespace Mewkin2;

// What is explained when the player first comes to it, and what the player knows already.
public sealed partial class TutorialManager
{
    public const string Key_FeatureTutorialReads = ITutorials.ReadsKey;
    const string Format_Path_FeatureTutorialAsset = "tutorial_feature_{0:D4}", Format_Path_AreaTutorialAsset = "tutorial_area_{0:D6}";
    const int SecondArea = 102;

    /// <summary>Lessons that only make sense in one area.</summary>
    static readonly Dictionary<int, int> enableAreaDict = new()
    {
        [(int)FeatureTutorialType.RepairMission] = PlayerArea.Home,
        [(int)FeatureTutorialType.FacilityLevelup] = PlayerArea.Home,
        [(int)FeatureTutorialType.Fishing] = PlayerArea.Home,
        [(int)FeatureTutorialType.Shipping] = SecondArea,
    };

    List<int>? featureTutorialReads;

    /// <summary>Lessons that couldn't be played. What they are about opens without them until the game begins anew.</summary>
    readonly HashSet<int> broken = [];

    /// <summary>How the lesson of a feature is called.</summary>
    public static string NameOf(FeatureTutorialType feature) => NameOf((int)feature, Format_Path_FeatureTutorialAsset);

    /// <summary>The same for an area.</summary>
    public static string NameOfArea(int areaId) => NameOf(KeyOfArea(areaId), Format_Path_AreaTutorialAsset);

    static string NameOf(int key, string format) => string.Format(System.Globalization.CultureInfo.InvariantCulture, format, key);

    public static int KeyOfArea(int areaId) => (int)FeatureTutorialType.Area_Base + areaId;

    public void InitFeatureTutorial()
    {
        featureTutorialReads = [];
        foreach (var piece in (Preferences.GetText(Key_FeatureTutorialReads) ?? "").Split(','))
            if (int.TryParse(piece, out var key))
                featureTutorialReads.Add(key);
    }

    /// <summary>For whoever needs none. What the player has read stays as it is noted.</summary>
    public void SkipFeatureTutorials()
        => featureTutorialReads =
        [
            .. Enum.GetValues<FeatureTutorialType>().Select(static feature => (int)feature),
            .. ServerDataManager.I.Area.GetAll().Select(static area => KeyOfArea(area.AreaId)),
        ];

    List<int> Reads
    {
        get
        {
            if (featureTutorialReads is null)
                InitFeatureTutorial();
            return featureTutorialReads!;
        }
    }

    public bool IsReadFeatureTutorial(FeatureTutorialType type) => IsReadFeatureTutorial((int)type);
    public bool IsReadFeatureTutorial(int key) => Reads.Contains(key);
    public bool IsReadAreaTutorial(int areaId) => IsReadFeatureTutorial(KeyOfArea(areaId));

    public void ReadFeatureTutorial(FeatureTutorialType type) => ReadFeatureTutorial((int)type);
    public void ReadAreaTutorial(int areaId) => ReadFeatureTutorial(KeyOfArea(areaId));

    public void ReadFeatureTutorial(int key)
    {
        if (Reads.Contains(key))
            return;
        Reads.Add(key);
        Preferences.SetText(Key_FeatureTutorialReads, string.Join(',', Reads));
        Preferences.Flush();
    }

    bool ITutorials.IfNeedPlayFeatureTutorial(FeatureTutorialType type) => IfNeedPlayFeatureTutorial(type);

    /// <returns>Whether the lesson plays now.</returns>
    public bool IfNeedPlayFeatureTutorial(FeatureTutorialType type, Action? onComplete = null)
        => IfNeedPlayFeatureTutorial((int)type, onComplete, Format_Path_FeatureTutorialAsset);

    public bool IfNeedPlayAreaTutorial(int areaId, Action? onComplete = null)
        => IfNeedPlayFeatureTutorial(KeyOfArea(areaId), onComplete, Format_Path_AreaTutorialAsset);

    public bool IfNeedPlayFeatureTutorial(int key, Action? onComplete, string assetFormat)
    {
        var path = PathOf(NameOf(key, assetFormat));
        if (IsTutorial || IsReadFeatureTutorial(key) || broken.Contains(key) || !IsThere(key) || current?.Feature == key
            || waiting.Any(lesson => lesson.Feature == key) || !ServiceLocator<IContentLoader>.Instance.Has(path))
            return false;
        Play(new Lesson(TutorialType.Feature, path, key, null, onComplete));
        return true;
    }

    bool IsThere(int key) => key == KeyOfArea(PlayerArea.Home) ? IsReadAreaTutorial(SecondArea) // one comes home only from there
        : !enableAreaDict.TryGetValue(key, out var area) || FieldManager.Here?.AreaId == area;

    public void PlayLotteryTicketTutorial() => IfNeedPlayFeatureTutorial(FeatureTutorialType.LotteryTicket);
}
