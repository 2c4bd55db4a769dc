using Mewkin2.Net;

namespace Mewkin2;

public partial class PlayerMewkin : MewkinBase, IPlayerMewkin
{
    UserChara? data;

    public UserChara Data
    {
        get => data!;
        set => data = value;
    }

    public override CharaFlag Flag => base.Flag | CharaFlag.PlayerMewkin;
    public override string Name => data?.Name ?? "";
    public override IMewkinData? MewkinData => data;
}
