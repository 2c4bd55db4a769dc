/*
 * Marks one tutorial as complete, by its numeric id.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class TutorialCompleteRequest
{
    public int TutorialId;
}

[Serializable]
public partial class TutorialCompleteResponse : AppResponse;
