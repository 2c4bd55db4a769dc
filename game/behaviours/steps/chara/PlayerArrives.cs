/*
 * True only while there is a game session that has neither started nor been paused; without a
 * session the pattern fails on null and gives false.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalCondition(PathPrefix.Chara + "プレイヤーの到着"), Desc("島が見え始めて、プレイヤーがまだ動かせない間だけtrueです。")]
public sealed class PlayerArrives : UniversalConditionParam
{
    public override IUniversalCondition Derive() => new PlayerArrivesImpl();
}

public sealed class PlayerArrivesImpl : UniversalCondition<PlayerArrives>
{
    protected override bool GetCondition() => ServiceLocator<IGameSession>.Instance is { IsGameStart: false, IsPause: false };
}
