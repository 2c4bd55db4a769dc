using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A Mewkin that only screens and talks show.</summary>
public partial class ManekinMewkin : MewkinBase
{
    public Chara? CharaData { get; set; }
    public int SkinId { get; set; }

    public override CharaFlag Flag => base.Flag | CharaFlag.Manekin;
    public override string Name => CharaData?.Name ?? "";
    public override IMewkinData? MewkinData => CharaData;
}
