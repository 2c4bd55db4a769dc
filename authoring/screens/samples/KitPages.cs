using Engine.Rendering;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>Every part of the kit, in pages: ./play --show kit.</summary>
sealed class KitPages : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn("show/kit-buttons", () => Template.From(MakeButtons()));
        list.BuiltIn("show/kit-controls", () => Template.From(MakeControls()));
        list.BuiltIn("show/kit-shop", () => Template.From(MakeShop()));
        list.BuiltIn("show/kit-marks", () => Template.From(MakeMarks()));
        list.BuiltIn("show/next-page", () => Template.From(MakeNext()));
    }

    static Sprite Item(string number) => ContentBuild.Get<Sprite>("item/icn_itm_" + number);

    static SceneObject MakeNext()
    {
        var top = Kit.New("Next", Place.At(1, 0, -32, 262, 124, 120));
        top.IconButton("Button", Place.Fill(), Style.Calm, Icons.Get("next"));
        return top;
    }

    static SceneObject MakeButtons()
    {
        var top = Kit.New("ButtonsPage");
        var panel = top.Panel("Panel", Place.Column(984, 300, 220), "ボタンと かんばん");
        panel.CloseButton();
        var line = panel.Box("Kinds", Place.Top(120, 140)).Add<HorizontalLayout>();
        (line.Spacing, line.Align) = (28, new Vector2(0.5f));
        foreach (var (kind, text) in new[] { (Style.Go, "つくる"), (Style.Calm, "みせる"), (Style.No, "やめる") })
            line.Owner.Button(text, Place.Center(0, 0, 280, 116), kind, text);
        panel.Button("WithIcon", Place.At(0.5f, 1, 0, -292, 560, 116), Style.Go, "みんなで つくる", Icons.Get("build"));
        panel.Button("Resting", Place.At(0.5f, 1, 0, -444, 560, 116), Style.Go, "ざいりょうが たりない").Interactable = false;
        panel.Divider("Divider", Place.Top(600, 8, 72));
        var icons = panel.Box("Icons", Place.Top(640, 140)).Add<HorizontalLayout>();
        (icons.Spacing, icons.Align) = (32, new Vector2(0.5f));
        foreach (var (name, kind) in new[]
        {
            ("back", Style.No), ("check", Style.Go), ("plus", Style.Go), ("menu", Style.Calm), ("next", Style.Calm),
        })
            icons.Owner.IconButton(name, Place.Center(0, 0, 124, 120), kind, Icons.Get(name));
        panel.Ribbon("Ribbon", Place.At(0.5f, 1, 0, -816, 800, 140), "レベルアップ！");
        panel.Balloon("Balloon", Place.At(0.5f, 0, 0, 196, 800, 148), "パンは <sprite=coin> 80 だニャ！", 0.3f);
        panel.Picture("Cat", Place.At(0.3f, 0, 0, 8, 150, 150), Icons.Get("cat"));
        return top;
    }

    static SceneObject MakeControls()
    {
        var top = Kit.New("ControlsPage");
        var panel = top.Panel("Panel", Place.Column(984, 300, 320));
        top.Tabs("Tabs", Place.At(0.5f, 1, 0, -228, 936, 104), "せってい", "おと", "なまえ");
        Line("はいけいの おんがく", 80).Slider("Slider", Place.At(1, 0.5f, 0, 0, 460, 120), 0.7f);
        Line("こうかおん", 200).Slider("Slider", Place.At(1, 0.5f, 0, 0, 460, 120), 0.25f);
        Line("おしらせ", 320).Switch("Switch", Place.At(1, 0.5f, 0, 0, 160, 120), isOn: true);
        Line("ゆっくり うごく", 440).Switch("Switch", Place.At(1, 0.5f, 0, 0, 160, 120));
        panel.Divider("Divider", Place.Top(580, 8, 72));
        var answers = Line("すきな ごはん", 610);
        var group = answers.Add<ToggleGroup>();
        for (var i = 0; i < 3; i++)
            answers.Choice($"Choice{i}", Place.At(1, 0.5f, -240 + i * 120, 0, 120, 120), group, i == 1);
        var ticks = Line("おみやげ", 730);
        for (var i = 0; i < 3; i++)
            ticks.CheckBox($"Check{i}", Place.At(1, 0.5f, -240 + i * 120, 0, 120, 120), i != 1);
        panel.Input("Name", Place.Top(870, 120, 64), "しまの なまえ", 10);
        panel.Text("GaugeName", Place.Top(1020, 44, 72), "おいしさ", Style.Body);
        panel.Gauge("Gauge", Place.Top(1076, 56, 64), 0.62f);
        panel.PageDots("Dots", Place.Bottom(40, 40), 5, 1);
        return top;

        SceneObject Line(string text, float from)
        {
            var line = panel.Box(text, Place.Top(from, 120, 72));
            line.Text("Text", Place.Fill(), text, Style.Body);
            return line;
        }
    }

    static SceneObject MakeShop()
    {
        var top = Kit.New("ShopPage");
        top.LevelDisc("Level", Place.At(0, 1, 36, -40, 140, 140), "12");
        top.CurrencyPill("Coins", Place.At(0, 1, 236, -62, 320, 88), "coin", "12,480");
        top.CurrencyPill("Rubies", Place.At(0, 1, 620, -62, 240, 88), "ruby", "35");
        top.IconButton("Menu", Place.At(1, 1, -36, -48, 124, 120), Style.Calm, Icons.Get("menu"));
        var window = top.Frame(new Vector2(984, 1100), "ことこと パンこうぼう");
        window.Transform.Owner.RectTransform.AnchoredPosition = new Vector2(0, 110);
        var panel = window.Owner;
        panel.Plate("Level", Place.At(1, 1, -56, -86, 200, 56), "レベル 3");
        panel.Text("Question", Place.Top(84, 60, 64), "なにを つくる？", Style.Body with { Size = 40 });
        var rows = new[]
        {
            ("10100002", "まるパン", "1分", "もっている 8"),
            ("10100005", "おばけかぼちゃパイ", "5分", "もっている 2"),
            ("10100018", "みゅーきんパフェ", "12分", "もっている 0"),
            ("10100004", "野いちごジャムパン", "8分", ""),
        };
        for (var i = 0; i < rows.Length; i++)
        {
            var (icon, name, note, value) = rows[i];
            var row = panel.Row($"Row{i}", Place.Top(168 + i * 204, 188, 40), name, note, value, "clock");
            row.Thumb.Icon.Sprite = Item(icon);
            if (i == 1)
                row.Card.Sprite = Skins.Get("card-chosen");
            if (i == 2)
                row.Thumb.New.SetActive(true);
            if (i == 3)
                row.Lock("レベル 5 で");
        }
        panel.Button("Make", Place.At(0.5f, 0, 0, -28, 480, 124), Style.Go, "つくる");
        top.Balloon("Balloon", Place.At(0, 0, 140, 276, 700, 132), "いい においが するニャ！", tailAt: null);
        top.Picture("Cat", Place.At(0, 0, 36, 262, 170, 170), Icons.Get("cat"));
        var menu = top.Box("Menu", Place.Bottom(56, 190, 40)).Add<HorizontalLayout>();
        (menu.Spacing, menu.Align) = (20, new Vector2(0.5f));
        foreach (var (icon, text) in new[] { ("build", "たてる"), ("friends", "なかま"), ("bag", "もちもの"), ("wish", "おねがい"), ("map", "ちず") })
        {
            var button = menu.Owner.MenuButton(icon, Place.Center(0, 0, 180, 184), Icons.Get(icon), text);
            if (icon == "wish")
                button.Owner.Badge("2");
        }
        return top;
    }

    static SceneObject MakeMarks()
    {
        var top = Kit.New("MarksPage");
        var panel = top.Panel("Panel", Place.Column(984, 300, 220), "もちもの");
        panel.CloseButton();
        var grid = panel.Box("Items", Place.Top(100, 420, 56)).Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new Vector2(196, 196), new Vector2(24, 24));
        for (var i = 0; i < 8; i++)
            grid.Owner.Thumb(
                $"Thumb{i}", Place.Center(0, 0, 196, 196), Item($"101000{i * 3 + 2:D2}"), $"{i * i * 7 + 1}", isNew: i == 1,
                isLocked: i == 6);
        panel.Divider("Divider", Place.Top(552, 8, 72));
        panel.EmptyNote("Empty", Place.Top(580, 420), "てがみは まだ ありません", "なかまに てがみを かいてみよう");
        panel.Loading("Loading", Place.Bottom(60, 240));
        return top;
    }
}
