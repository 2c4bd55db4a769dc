using Authoring.Characters;
using Authoring.Models;
using Authoring.Models.Costumes;
using Authoring.Models.Islands;

namespace Authoring.Areas;

/// <summary>At the crossing somebody waits who knows who would like to move in.</summary>
sealed class WelcomerPlace : IContent
{
    public void Declare(ContentList list)
        => CharaContent.Inhabitant(
            list, $"chara/chr_2{NPCID.MEWKIN_SHOP_KEEPER_ID:D4}", MewkinFur.Patches, new Waistcoat("#E58BA6"),
            UniqueNPC.TouchEvent.OpenMewkinShop);

    /// <param name="spot">Between the path and the lawn.</param>
    public static void Open(Transform root, Island plan, Vector2 spot)
    {
        var post = new SceneObject("welcomer", root);
        (post.Transform.LocalPosition, post.Transform.LocalEuler) = (plan.Place(spot.X, spot.Y), new Vector3(0, 180, 0));
        post.Add<InhabitantPost>().npcId = NPCID.MEWKIN_SHOP_KEEPER_ID;
    }
}
