/*
 * Builds two pages of small widgets, one for words and numbers and one for moving signs. A widget
 * here is mostly a component on a field or label, wired by hand to the labels and pictures it
 * works with. MakeWords stacks its widgets in fields made by a local function, while MakeMoves
 * places rows of its own. Texts left empty are slots that this code only creates and connects.
 */
using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>Widgets that do one small thing each: ./play --show widgets-words and --show widgets-moves.</summary>
sealed class SmallWidgetPages : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn("show/widgets-words", () => Template.From(MakeWords()));
        list.BuiltIn("show/widgets-moves", () => Template.From(MakeMoves()));
    }

    static SceneObject MakeWords()
    {
        var top = Kit.New("WordsPage");
        var panel = top.SamplePanel("ことばと かず");
        AddInsertedIcon(panel.Box("Inserted", Place.Top(110, 84, 60)));

        // The words stay on one line and may run past their 780 units, so their full length is
        // there for the scaler added to the same object.
        var shrinking = Field("Shrinking", 220).Text(
            "Text", Place.Center(0, 0, 780, 60), "ふわふわミルクパンと 野いちごジャムの とくべつおやつセット（10こ いり）",
            Style.Body.Centered() with { Wrap = false, Overflow = TextOverflow.Show });
        shrinking.Owner.Add<LayoutElementScaler>();

        var beside = Field("Beside", 340)
            .Text("Text", Place.Center(0, 0, 600, 60), "12,480", Style.Number.Centered() with { Overflow = TextOverflow.Show });
        var scaler = beside.Owner.Add<LayoutTextIconImage>();
        // The icon goes under the label's parent, beside the label and not inside it. The widget
        // then gets the icon's rectangle to place relative to the text.
        scaler._element = beside.Owner.Transform.Parent!.Owner.Picture("Icon", Place.Center(0, 0, 68, 68), Icons.Get("coin")).Rect;
        scaler._margin = 12;

        var link = Field("Link", 460).Text(
            "Text", Place.Fill(24, 0, 24, 0), "くわしくは <link=\"help\"><color=#D9622A>ひみつの てちょう</color></link> に かいてあるニャ",
            Style.Body.Centered());
        // The label has to be a touch target, or taps on the link inside it would not arrive.
        link.TouchTarget = true;
        link.Owner.Add<UILinkedText>();

        var caption = Field("Caption", 580).Add<UICaption>();
        // The caption is right-aligned and ends 200 units from the edge. The dots have their own
        // label, which starts at 40 + 150 = 190, so a change in the dots doesn't shift the words.
        caption.text = caption.Owner.Text("Text", Place.Fill(24, 0, 200, 0), "", Style.Body with { Align = TextAlign.Right });
        caption.addSuffixAnimationText = caption.Owner.Text("Dots", Place.At(1, 0.5f, -40, 0, 150, 60), "", Style.Body);

        AddName(Field("Name", 700));

        var price = Field("Price", 820);
        var amount = price.Text("Amount", Place.Fill(0, 0, 300, 0), "", Style.Number);
        // The component lives on the amount's object, while the currency picture hangs on the
        // field, in the 300 units that the amount leaves free.
        var tag = amount.Owner.Add<UIItemPrice>();
        (tag.amountText, tag.isUseComma) = (amount, true);
        tag.currencyIcon = price.Currency("Currency", Place.At(1, 0.5f, -210, 0, 76, 76));

        var footer = Field("Footer", 940).Add<ScrollViewFooter>();
        footer.Owner.Text("Slash", Place.Fill(), "/", Style.Number.Centered(), Style.Faint);
        // The anchors are shares of the width: the value takes 0 to 0.46 and the maximum 0.54 to
        // 1. The 8 percent between them belong to the slash, at any width of the field.
        footer.valueText = footer.Owner.Text(
            "Value", new Place(Vector2.Zero, new Vector2(0.46f, 1), new Vector2(0.5f), default, default), "", Style.Number);
        footer.maxText = footer.Owner.Text(
            "Max", new Place(new Vector2(0.54f, 0), Vector2.One, new Vector2(0.5f), default, default), "",
            Style.Number with { Align = TextAlign.Left });
        return top;

        // Makes a field at the given distance from the panel's top. Callers step by 120 and a
        // field is 96 high, which leaves 24 between two of them.
        SceneObject Field(string name, float from) => panel.Surface(name, Place.Top(from, 96, 60), "field").Owner;
    }

    static void AddInsertedIcon(SceneObject owner)
    {
        var line = owner.Add<UITextInsertIcon>();
        // The layout group lines up children in the order they are added, so left words, icon and
        // right words have to be created in just this order.
        line.layoutGroup = owner.Add<HorizontalLayout>();
        (line.layoutGroup.Align, line.layoutGroup.Spacing) = (new Vector2(0.5f), 8);
        line.textLeft = Words("Left");
        line.Icon = owner.LoadedPicture("Icon", Place.Center(0, 0, 76, 76));
        line.textRight = Words("Right");

        Label Words(string name) => owner.Text(name, Place.Center(0, 0, 100, 76), "", Style.Body with { Wrap = false });
    }

    static void AddName(SceneObject owner)
    {
        var name = owner.Add<UIInputText>();
        // The form starts disabled, and its own label is also used as the shown name. Reading and
        // editing therefore work on one label, with no second text to keep in step.
        name.form = owner.Input("Form", Place.Fill(), "なまえを かえる", 12);
        (name.form.Enabled, name.text) = (false, name.form.Label!);
    }

    static SceneObject MakeMoves()
    {
        var top = Kit.New("MovesPage");
        var panel = top.SamplePanel("うごく しるし");

        var badges = panel.Box("Badges", Place.Top(130, 150, 60)).Add<HorizontalLayout>();
        (badges.Spacing, badges.Align) = (60, new Vector2(0.5f));
        foreach (var icon in (string[])["wish", "present", "shop", "mail"])
            badges.Owner.Thumb(icon, Place.Center(0, 0, 140, 140), Icons.Get(icon)).Frame.Owner.Badge("!");

        panel.PageIndicator("Pages", Place.Top(320, 60, 60));

        var gauge = panel.Box("Hearts", Place.Top(420, 110, 60)).Add<UIMultiIconGauge>();
        // The gauge is its own icon root, so the hearts have to be its direct children, as the
        // loop below makes them.
        gauge.gaugeIconRoot = gauge.Owner;
        var row = gauge.Owner.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (20, new Vector2(0.5f));
        for (var i = 0; i < 5; i++)
            AddShare(gauge.Owner.Box($"Heart{i}", Place.Center(0, 0, 100, 100)));

        var press = panel.Button("Press", Place.Top(590, 120, 240), Style.Go, "ながおし してみて");
        press.Owner.Add<ButtonLongTap>().isLoopLongTappedAction = true;

        var pale = panel.Box("Pale", Place.Top(760, 150, 60)).Add<HorizontalLayout>();
        (pale.Spacing, pale.Align) = (24, new Vector2(0.5f));
        foreach (var icon in (string[])["fishing", "map", "music"])
            pale.Owner.Thumb(icon, Place.Center(0, 0, 140, 140), Icons.Get(icon));
        pale.Owner.Add<UIImageGroup>();
        // This takes the whole page and not the panel, after everything else on the page has been
        // made.
        EdgePull.Make(top);
        return top;
    }

    static void AddShare(SceneObject owner)
    {
        var share = owner.Add<UIMultiIconGaugeIcon>();
        share.backGround = owner.Picture("Empty", Place.Fill(), Icons.Get("heart"), new Color(0.35f, 0.3f, 0.45f, 0.25f));
        // Full is made after Empty and so covers it. The Filled kind lets a part of the picture be
        // drawn, with the pale heart showing through where it is missing.
        share.fillImage = owner.Picture("Full", Place.Fill(), Icons.Get("heart"));
        share.fillImage.Kind = ImageKind.Filled;
    }
}
