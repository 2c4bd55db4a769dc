using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Who is new among those who would like to come, and what they could be called.</summary>
public static class MewkinShopUtil
{
    const string NewShowMewkinIdPrefix = "new_mewkinshop_item_{0}",
        IsInitNewMewkinShop = "new_mewkinshop_initialized",
        IsNewMewkinShopIcon = "new_mewkinshop_icon";

    /// <summary>In the order of the syllabary. A plus means that somebody may write it in katakana as well.</summary>
    const string Names = """
        あい+ あお+ あきら+ あさひ+ あずき+ アニー アポロ あまね+ あめ+ アリス あん+ あんこ+ アンジュ あんみつ いくら+ いち+ いちご+ いなり+ いも+ うい+ うさ+ うたたね うに+ うみ+ うめ+
        うらら+ エース えこ+ えま+ えり+ エリック オーロラ おかか+ おから+ おこげ+ オスカー おつきみ おまめ+ おもち+ オリーブ おりん+ カイル かえで+ かきのたね かすみ+ かのこ+ かぶ+ カプリ
        かりん+ かん+ かんな+ きいち+ きなこ+ きなり+ きの+ キャロル きよ+ きらり+ きんた+ きんとき+ くうた+ くき+ くす+ クッキー くまお+ くまこ+ グリ グリ くるみ+ クレア くろ+ くろべえ+
        くろまめ+ けいた+ けん+ けんた+ こう+ こうめ+ こぐま+ こけ+ ここ+ ココット こころ+ こすず+ こたつむり こたろう+ こてつ+ こはく+ こはる+ こま+ ごま+ こまめ+ こもも+ ごろう+ コロネ
        ごんた+ さき+ さくら+ さくらこ+ ささ+ さち+ さつき+ サニー さば+ さびお+ サブレ さら+ さわら+ さんご+ シエル しお+ しき+ ししまる+ しじみ+ しずく+ しのぶ+ しまお+ しまじ+ ジャック
        しょうた+ ショコラ しらたま じろう+ しろまる+ しんのすけ+ シンバル すい+ スコーン すずめ+ すばる+ すみれ+ せな+ せり+ せんべい そう+ そうすけ+ ソーダ そば+ ソフィ そよ+ そら+ ソレイユ
        たい+ たいが+ だいず+ だいふく+ たかし+ たけ+ たけし+ たすけ+ たつ+ たび+ たま+ たまき+ たまこ+ たらこ+ タルト だんご+ たんぽぽ+ チェリー ちか+ ちくわ+ ちさ+ ちず+ チップ ちとせ+
        ちびた+ ちまき+ ちゃた+ ちゃちゃ+ ちよ+ ちよこ+ つき+ つくね つばき+ つばさ+ つむぎ+ つゆ+ デイジー ティム てん+ てんてん+ てんま+ ドーナツ とこ+ とと+ とも+ ともえ+ とらお+
        とらこ+ とらまる+ とろ+ とろろ+ どんぐり+ ながれ+ なずな+ なつ+ ナッツ なっとう+ なつめ+ なな+ ななこ+ なのは+ なるお+ にこ+ にしき+ ニッキー にぼし+ にゃた+ ぬか ねぎ+ ねね+ ネロ
        のあ+ ノエル のぞみ+ ののか+ のり+ のりまき+ のんた+ はく+ バジル はちべえ+ はちみつ+ ハッピー はなこ+ ばなな+ はなび+ バニラ パフェ はるお+ はるか+ ひいろ+ ひかり+ ひじき+ ひな+
        ひなげし ひなた+ ビビ ひめ+ ひより+ びわ+ ふう+ ふうた+ ふき+ ふきのとう ふくすけ+ ふくまる+ ふじ+ ふみ+ ふゆ+ プリン ふわり+ ぶんた+ ベル べんけい+ ほし+ ほたる+ ほっけ+ ボニー
        ポピー ほまれ+ ぽんず+ ぽんた+ マーブル まお+ まき+ まぐろ+ まつ+ マックス まなつ+ まめこ+ まめた+ まるお+ まるこ+ まろ+ まんじゅう+ みい+ みかん+ みく+ みけこ+ みこ+ みさき+
        みたらし みつ+ みつば+ みなと+ みみ+ みやび+ みゆ+ みらい+ みるく+ ミント むぎ+ むく+ むさし+ むに+ めい+ めばる+ めめ+ メロン めんま+ もずく+ もち+ もなか+ モネ もふ+ もも+
        ももこ+ ももた+ もんた+ やえ+ やまと+ やよい+ ゆう+ ゆうひ+ ゆき+ ゆきまる+ ゆきみ ゆず+ ゆば+ ゆめ+ よし+ よつば+ よもぎ+ らい+ ライム らむね+ りき+ りく+ りす+ りつ+ りぼん+
        りんご+ りんた+ ルーク るか+ るな+ るる+ れい+ れお+ れん+ れんげ+ ろく+ ろくた+ ロッキー ロニー わかば+ わかめ+ わさび+ わた+ わたまる+
        """;

    static readonly string[] NameList =
    [
        "チッケ", "さぶろく", "ヒロヒロ", "チロ", "しらたま", "ナッツ", "エリー", "でんすけ", "トントン", "パンチ", "じゃこ", "くーたろう", "ピッピ", "ニコラ", "インディ", "メレンゲ", "カモミール",
        .. Names.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(static name => name.EndsWith('+') ? (string[])[name[..^1], ToKatakana(name[..^1])] : [name]),
    ];

    static string ToKatakana(string name)
        => string.Concat(name.Select(static letter => letter is >= 'ぁ' and <= 'ゖ' ? (char)(letter - 'ぁ' + 'ァ') : letter));

    public static string GetNewItemKey(int charaId) => string.Format(NewShowMewkinIdPrefix, charaId);

    /// <summary>The player sees the shop for the first time: everybody is new.</summary>
    public static void RegisterNewBadge(IEnumerable<int> charaIds)
    {
        if (Preferences.GetInt(IsInitNewMewkinShop) == 1)
            return;
        foreach (var id in charaIds)
            SetNewItemBadge(id, isEnable: true, isSave: false);
        Preferences.SetInt(IsInitNewMewkinShop, 1);
        SetNewIcon(true);
    }

    public static void SetNewItemBadge(int charaId, bool isEnable, bool isSave)
    {
        Mark(GetNewItemKey(charaId), isEnable);
        if (isSave)
            Preferences.Flush();
    }

    /// <summary>That of the button which leads to the shop.</summary>
    public static void SetNewIcon(bool isEnable)
    {
        Mark(IsNewMewkinShopIcon, isEnable);
        Preferences.Flush();
    }

    static void Mark(string key, bool isOn)
    {
        if (isOn)
            Preferences.SetInt(key, 1);
        else
            Preferences.Delete(key);
    }

    public static bool IsNewItemBadge(int charaId) => Preferences.GetInt(GetNewItemKey(charaId)) == 1;

    public static bool IsNewIcon => Preferences.GetInt(IsInitNewMewkinShop) == 0 || Preferences.GetInt(IsNewMewkinShopIcon) == 1;

    /// <summary>Somebody who could move in at once, and whom the player hasn't looked at.</summary>
    public static bool IsAnybodyNew => ServerDataManager.I.UserShopItemPackages.GetOnSale(ShopItemCategory.Chara)
        .Any(static package => Preferences.GetInt(IsInitNewMewkinShop) == 0 || IsNewItemBadge(package.GetContentId()));

    /// <param name="ignore">Names that others have already.</param>
    public static string GetRandomName(IReadOnlyCollection<string>? ignore = null)
    {
        while (true)
            if (NameList[GlobalRandom.Range(0, NameList.Length)] is var name && ignore?.Contains(name) != true)
                return name;
    }
}
