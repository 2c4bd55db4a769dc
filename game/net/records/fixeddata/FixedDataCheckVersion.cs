/*
 * Asks for the current data version; the summaries lead to the hashes that FixedDataLoad sends.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FixedDataCheckVersionRequest;

[Serializable]
public partial class FixedDataCheckVersionResponse : AppResponse
{
    public FixedDataSummary[]? FixedDataSummaries;
    public int FixedDataVersion;
}
