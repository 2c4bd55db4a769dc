using Engine.UI;
using Mewkin2.Net;

namespace Authoring.Screens;

/// <summary>What all screens of missions are put together from.</summary>
static class MissionParts
{
    /// <summary>A reward in its frame, with its amount below.</summary>
    public static UIMissionItem MissionReward(this SceneObject parent, string name, Place place)
    {
        var root = parent.Box(name, place);
        var item = root.Add<UIMissionItem>();
        item.iconRoot = root.Box("Icon", Place.Fill()).RectTransform;
        item.rewardIcon = item.iconRoot.Owner.Reward("Reward", Place.Center(0, 0, place.Size.X, place.Size.Y));
        item.rewardIcon.TellsItsName();
        var amount = root.Text("Amount", Place.Bottom(2, 44, 4), "", (Style.Number with { Size = 32 }).Outlined(Color.White));
        (item.rewardCountText, item.rewardCountTextRoot) = (amount, amount.Owner);
        return item;
    }

    /// <summary>How far the mission is: a bar with its numbers.</summary>
    public static UIMissionContentPartProgressBar MissionProgress(
        this SceneObject parent, string name, Place place, bool isHideClear = false)
    {
        var root = parent.Box(name, place);
        var part = root.Add<UIMissionContentPartProgressBar>();
        (part.isHideClear, part.isHideReceived) = (isHideClear, isHideClear);
        part.progressBarBack = root.Surface("Back", Place.Fill(), "track");
        part.progressBarBack.TouchTarget = false;
        part.progressBarProgress = root.Slider("Bar", Place.Center(0, 0, place.Size.X, place.Size.Y));
        part.progressText = root.Text(
            "Count", Place.Fill(12, 0, 12, 2), "", (Style.Number with { Size = 30 }).Outlined(Color.White, 5).Centered());
        return part;
    }

    /// <summary>A clock with what is left of the day.</summary>
    public static UIMissionContentPartRemainingTime MissionTime(this SceneObject parent, string name, Place place)
    {
        var root = parent.Box(name, place);
        var part = root.Add<UIMissionContentPartRemainingTime>();
        part.remainingTime = root.Box("Left", Place.Fill());
        part.remainingTime.Picture("Clock", Place.At(0, 0.5f, 0, 0, 48, 48), Icons.Get("clock"));
        part.remainingTimeTexts = part.remainingTime.Text("Time", Place.Fill(56, 0, 0, 0), "", Style.Body with { Size = 32 });
        return part;
    }

    /// <summary>One mission: its reward at the left, its name and its progress beside it, and at the right what can be done.</summary>
    /// <param name="parent">The list.</param>
    /// <param name="name">Of the row.</param>
    /// <param name="place">Of the row.</param>
    public static UIMissionListItem MissionRow(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var row = owner.Add<UIMissionListItem>();
        owner.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        row.achievedBG = owner.Surface("Done", Place.Fill(-8, -8, -8, -8), "card-chosen").Owner;
        row.missionContent = owner.Add<UIMissionContent>();
        var reward = owner.Add<UIMissionContentPartReward>();
        reward.rewards = [owner.MissionReward("Reward", Place.At(0, 0.5f, 24, 0, 136, 136))];
        row.missionTitleLabel = owner.Text(
            "Name",
            new Place(new Vector2(0, 1), Vector2.One, new Vector2(0, 1), new Vector2(184, -16), new Vector2(-184 - 236, 92)), "",
            Style.Body with { Size = 34, SmallestSize = 24, Wrap = false });
        row.missionContent.parts = [reward, owner.MissionProgress("Progress", Place.At(0, 0, 184, 22, 430, 40))];
        row.achievedButton = owner.Button("Receive", Place.At(1, 0.5f, -24, 4, 208, 112), Style.Go, "もらう")
            .Calls(row.OnClickAchievedButton).Marked(ChildMarkerName.Mission_ReportButton);
        row.hintButton = owner.IconButton("Hint", Place.At(1, 0.5f, -48, 4, 128, 116), Style.Calm, Icons.Get("next"))
            .Calls(row.OnClickHintButton);
        // The row's words answer like the button beside them. A finger that comes down there to move the list makes no sound.
        foreach (var button in new[] { row.achievedButton, row.hintButton })
        {
            button.Owner.Box("Words", Place.At(1, 0.5f, 0, 0, 676, 160)).Add<TouchArea>();
            button.Get<ButtonSE>()!.defaultDownSE = ButtonSE.SEType.None;
        }
        row.newIcon = owner.Plate("New", Place.At(0, 1, -10, 12, 92, 44), "NEW", Style.Mark).Owner.Transform.Parent!.Owner;
        row.blackObj = owner.Surface("Past", Place.Fill(-8, -8, -8, -8), "card").Owner;
        (row.blackObj.Get<Image>()!.Color, row.blackObj.Get<Image>()!.TouchTarget) = (new Color(1, 1, 1, 0.5f), false);
        row.clearStamp = owner.Stamp("Stamp", Place.At(1, 0.5f, -44, 0, 150, 150));
        return row;
    }

    /// <summary>What can't be done for ever says so on a tag at its edge.</summary>
    public static void AddTimeTag(this UIMissionListItem row)
    {
        var time = row.Owner.MissionTime("Time", Place.At(1, 1, -40, 20, 136, 42));
        time.remainingTime.LayOnTag();
        row.missionContent.parts = [.. row.missionContent.parts, time];
    }

    /// <summary>What to do, and a button that leads there if there is a way.</summary>
    public static MissionHint MissionHint(this SceneObject parent, string name, Place place)
    {
        var root = parent.Box(name, place);
        var hint = new MissionHint { hintRoot = root.Box("Plain", Place.Fill()), hintRootWithTransition = root.Box("Way", Place.Fill()) };
        hint.hintText = Words(hint.hintRoot, below: 0);
        hint.hintTextWithTransition = Words(hint.hintRootWithTransition, below: 156);
        var button = hint.hintRootWithTransition.Button("Go", Place.At(0.5f, 0, 0, 12, 560, 120), Style.Go, "", Icons.Get("next"));
        hint.dataList = [new()
        {
            Button = button,
            ButtonText = button.Owner.FindByName("Text")!.Get<Label>(),
            Types = [.. Enum.GetValues<TransitionDestinationType>().Where(static type => type != TransitionDestinationType.None)],
        }];
        return hint;

        static Label Words(SceneObject holder, float below)
        {
            holder.Picture("Cat", Place.At(0, 1, -8, -4, 132, 132), Icons.Get("cat-happy"));
            return holder.Balloon("Balloon", Place.Fill(128, below, 0, 0), "", tailAt: null);
        }
    }
}
