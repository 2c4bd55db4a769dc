/*
 * Names the leading parts of catalogue paths, as constants so that they can stand in the argument
 * of an attribute. Each ends in "/", so a step's own name is appended directly, and
 * ElementAttribute.BaseName, which cuts after the last "/", gives that name back.
 */
namespace Mewkin2;

/// <summary>The shelves of the catalogue that the game's own steps stand on.</summary>
public static class PathPrefix
{
    public const string Blackboard = "Blackboard/";
    public const string Log = "ログ/";
    public const string Chara = "キャラ/";
    public const string Playable = "デコ施設本体/";
    public const string PlayableChara = "デコ施設キャラ/";
    public const string Deco = "デコ本体/";
    /// <summary>
    /// Two levels deep: it repeats the text of Deco, so a renamed shelf has to be changed in both.
    /// </summary>
    public const string Deco_Unique = "デコ本体/固有/";
    public const string PlayDeco = "デコキャラ/";
    public const string PlayDeco_Unique = "デコキャラ/固有/";
    public const string Facility = "施設本体/";
    public const string Facility_Unique = "施設本体/固有/";
    public const string FacilityChara = "施設キャラ/";
    public const string FacilityChara_Unique = "施設キャラ/固有/";
    public const string Work = "仕事/";
    public const string Transaction = "取引/";
    public const string Sound = "サウンド/";
    public const string Animal = "動物/";
    public const string Scene = "Scene/";
    public const string Communication = "コミュニケーション/";
    public const string UI = "UI/";
    public const string Effect = "エフェクト/";
    public const string RandomAction = "ランダムアクション/";
    public const string Tutorial = "チュートリアル/";
}
