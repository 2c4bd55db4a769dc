namespace Mewkin2.Net;

/// <summary>An entry of the notice bar.</summary>
[Serializable]
public class Notification
{
    public int BgAsset;
    public string Text;
    public int IconId;
    public int BeforeBarPercent;
}
