/*
 * Builds the card that shows the chosen recipe: its name, its time, what it takes, and a picture
 * with a question for when nothing is chosen. Add makes two roots on one card, emptyRoot and
 * enableRoot, which cover the same ground, so the component has to show one and hide the other.
 * AddTime and AddMaterials fill the second root. The tween from GetFaster finds its targets by
 * tag, and the tags are set in AddTime and in Add. AddMaterialList is public and can fill a row on
 * other screens too.
 */
using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The chosen recipe on its card.</summary>
static class RecipeDetail
{
    /// <summary>As many materials as a recipe may take.</summary>
    const int Materials = 4;

    public static UICreateDetail Add(SceneObject parent, Place place)
    {
        var owner = parent.Box("Detail", place);
        var detail = owner.Add<UICreateDetail>();
        detail.canvasGroup = owner.Add<CanvasGroup>();
        owner.Surface("Card", Place.Fill(), "well").TouchTarget = false;
        detail.emptyRoot = owner.Box("Empty", Place.Fill());
        detail.emptyRoot.Picture("Cat", Place.At(0, 0.5f, 96, 0, 190, 190), Icons.Get("cat"));
        detail.emptyRoot.Text(
            "Question", Place.Fill(320, 110, 40, 50), "なにを つくる？", Style.Body with { Size = 50, Weight = FontWeight.ExtraBold });
        detail.emptyRoot.Text("WhatToDo", Place.Fill(320, 56, 40, 146), "下から えらんでね", Style.Body, Style.Faint);

        var content = detail.enableRoot = owner.Box("Content", Place.Fill(28, 16, 28, 16));
        // The name ends at 0.66 of the width, where the info button stands, and leaves the rest to
        // the time. A change of one 0.66 needs the other changed too.
        detail.nameText = content.Text(
            "Name", Place.Top(0, 68) with { AnchorMax = new(0.66f, 1) }, "",
            Style.Body with { Size = 46, Weight = FontWeight.ExtraBold, RichText = true });
        AddTime(detail, content);
        detail.levelupDirectorValueText = content.Plate("Faster", Place.At(1, 1, 12, 44, 150, 54), "", Style.Go.Bottom);
        // The tag goes on the plate, not on the label within, so ground and text pop up as one. It
        // starts hidden and sits 44 above the top right corner, clear of the time.
        var plate = detail.levelupDirectorValueText.Transform.Parent!.Owner;
        plate.Tag("saved");
        plate.SetActive(false);
        detail.sequencePlayer = content.Add<SimpleTweenSequencePlayer>();
        (detail.sequencePlayer.list, detail.sequencePlayer.isPlayOnEnable) = ([GetFaster()], false);
        detail.itemInfoBtnRoot = content.IconButton("Info", Place.At(0.66f, 1, 0, 0, 72, 68), Style.Calm, Icons.Get("info"))
            .Calls(detail.OnClickItemInfo).Owner;
        AddMaterials(detail, content);
        return detail;
    }

    /// <summary>The time counts down while it is large, and the mark of what is saved pops up beside it.</summary>
    static TweenDataSequence GetFaster() => Moves.Of("get-faster",
        new TweenDataScale
        {
            TargetTag = UICreateDetail.TweenTag_TimeText,
            Curve = Moves.Through((0, 1), (0.12f, 1.3f), (0.7f, 1.3f), (0.9f, 1)),
        },
        new TweenDataScale { TargetTag = "saved", Curve = Moves.Through((0, 0.5f), (0.16f, 1.12f), (0.28f, 1)) });

    static void AddTime(UICreateDetail detail, SceneObject content)
    {
        var time = detail.timeTextRoot = content.Surface("Time", Place.At(1, 1, 0, 0, 290, 64), "pill").Owner;
        time.Get<Image>()!.TouchTarget = false;
        time.Picture("Clock", Place.At(0, 0.5f, 8, 0, 52, 52), Icons.Get("clock"));
        detail.timeText = time.Text("Text", Place.Fill(64, 4, 20, 4), "", (Style.Number with { Size = 36, RichText = true }).Centered());
        // The tag is on the text alone, so the digits swell while the pill and the clock keep
        // their size.
        detail.timeText.Owner.Tag(UICreateDetail.TweenTag_TimeText);
    }

    static void AddMaterials(UICreateDetail detail, SceneObject content)
    {
        var part = detail.productParts = content.Box("Materials", Place.Bottom(0, 150)).Add<UICreationDetailPart>();
        // This group is apart from the one on the whole card, so the materials can be faded by
        // themselves.
        part.canvasGroup = part.Owner.Add<CanvasGroup>();
        part.materialRoot = part.Owner.Box("Row", Place.Fill());
        part.uiMaterial = AddMaterialList(part.materialRoot);
    }

    /// <summary>What something takes, side by side.</summary>
    public static UIRecipeMaterialList AddMaterialList(SceneObject row)
    {
        var list = row.Add<UIRecipeMaterialList>();
        // Four items are made whatever the recipe takes; those left over are for the list to hide.
        // The note lies over the full row and is meant for a recipe without materials.
        list.items = [.. Enumerable.Range(0, Materials).Select(i => AddMaterial(row, i))];
        list.emptyNote = row.Text("Nothing", Place.Fill(), "ざいりょうは いりません", Style.Body.Centered(), Style.Faint).Owner;
        return list;
    }

    static UIRecipeMaterialListItem AddMaterial(SceneObject row, int number)
    {
        // The 1f keeps this from being a whole-number division, which would give 0. Material 2
        // spans 0.5 to 0.75 of the row, and the -8 takes 4 from each side, so neighbours stand 8
        // apart.
        const float share = 1f / Materials;
        var owner = row.Box($"Material{number}", new Place(
            new Vector2(number * share, 0), new Vector2((number + 1) * share, 1), new Vector2(0.5f), default,
            new Vector2(-8, 0)));
        var item = owner.Add<UIRecipeMaterialListItem>();
        // The disc comes first and ItemLinkIcon is put on the same object. That is why Get<Image>
        // finds the disc two lines on, which then serves as frame and as the place to tap.
        item.linkIcon = owner.Picture("Link", Place.At(0, 0, 0, 4, 84, 84), Skins.Get("disc")).Owner.Add<ItemLinkIcon>();
        item.linkIcon.IsAssign = true;
        item.linkIcon.itemIconFrameCircle = item.linkIcon.Get<Image>();
        item.linkIcon.itemIconFrameCircle!.TouchTarget = true;
        item.linkIcon.itemIcon = item.linkIcon.Owner.Picture("Icon", Place.Fill(8, 8, 8, 8), null);
        // A long name may shrink from 27 to 24 and no further.
        item.itemNameText = owner.Text(
            "Name", Place.Top(2, 62), "",
            Style.Small with { Size = 27, LineHeight = 1.1f, Weight = FontWeight.Bold, SmallestSize = 24 });
        item.itemNeedTextBg = owner.Surface("NeedGround", Place.At(0, 0, 92, 42, 96, 44), "tag");
        item.itemNeedTextBg.TouchTarget = false;
        item.itemNeedText = item.itemNeedTextBg.Owner.Text(
            "Need", Place.Fill(8, 2, 8, 4), "", (Style.Number with { Size = 36 }).Centered());
        // What is needed stands in the tag above, what the player has in the line below: the word
        // ends at 92 + 56 = 148 and the number starts at 150.
        owner.Text("Word", Place.At(0, 0, 92, 2, 56, 40), "いま", Style.Small with { Size = 26 }, Style.Faint);
        item.itemHasTextText = owner.Text(
            "Has", Place.At(0, 0, 150, 3, 64, 40), "", Style.Number with { Size = 30, Align = TextAlign.Left });
        return item;
    }
}
