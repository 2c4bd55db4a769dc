namespace Authoring.Talks;

// What talks about wishes consist of.
public sealed partial class Talk
{
    /// <summary>The wish that the talk is about is read out, with what it is worth. Whatever the player answers, it is taken on.</summary>
    public Talk Wish(params (string Text, Action<Talk> Then)[] answers)
    {
        Sound(SE_ID.Effect_Mission_Order);
        Add(new CmdOrderMissionSetting());
        AskBeside(CmdShowInfo.ShowInfoType.Mission, answers);
        Add(new CmdOrderMission());
        return this;
    }

    /// <summary>A panel about the wish shows until there is an answer.</summary>
    void AskBeside(CmdShowInfo.ShowInfoType panel, params (string Text, Action<Talk> Then)[] answers)
    {
        Add(new CmdShowInfo { type = panel });
        Ask([.. answers.Select(answer => (answer.Text, (Action<Talk>)(talk =>
        {
            talk.Add(new CmdShowInfo { type = panel, isShow = false });
            answer.Then(talk);
        })))]);
    }

    /// <summary>What is wished for changes hands, if the player likes to part with it.</summary>
    /// <param name="gesture">Of the thanks.</param>
    /// <param name="thanks">When it has been handed over.</param>
    /// <param name="patience">When the player would rather keep it.</param>
    public Talk HandOver(string gesture, Action<Talk> thanks, Action<Talk> patience)
    {
        AskBeside(CmdShowInfo.ShowInfoType.MissionDelivery, ("はい、どうぞ", talk =>
        {
            talk.Add(new CmdSelectItem());
            thanks(talk.Thank(gesture));
        }), ("もう すこし まって", patience));
        return this;
    }

    /// <summary>Goes on with this only if the player has the wished-for thing already.</summary>
    public Talk IfAtHand(Action<Talk> then) => If(UITalkTop.Delivery, then);

    /// <summary>Whoever comes for somebody who has no time begins with this.</summary>
    public Talk IfStandIn(Action<Talk> then) => If(UITalkTop.StandIn, then);

    Talk If(string condition, Action<Talk> then)
    {
        var (isSo, end) = ($"{condition}-{labels}", $"not-{condition}-{labels}");
        labels++;
        Add(new CmdIf { type = condition, labelThen = isSo, labelElse = end });
        Mark(isSo);
        then(this);
        Mark(end);
        return this;
    }

    /// <summary>The wish has come true: its reward flies to the player.</summary>
    public Talk Thank(string gesture)
    {
        if (!TalkGestures.Names.Contains(gesture))
            throw Wrong($"nobody knows the gesture {gesture}");
        Sound(SE_ID.Effect_Mission_Achievement);
        Add(new CmdAchievedMission());
        Add(new CmdHideMessage());
        Add(new CmdMissionReward { key = gesture });
        return this;
    }
}
