using Authoring.Characters;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Costumes;
using Mewkin2.Net;

namespace Authoring;

/// <summary>
/// Clothes that any Mewkin can change into. A class of this kind stands below each costume and says under which numbers the
/// game's tables know what belongs on the head and on the body; 0 where there is nothing. Icons are pictures of the clothes.
/// </summary>
abstract class Outfits(params (int Head, int Body, Costume Costume)[] outfits) : IContent
{
    public void Declare(ContentList list)
    {
        foreach (var (head, body, costume) in outfits)
        {
            if (head > 0)
            {
                MewkinContent.Head(list, head, costume);
                AddIcon(list, head, costume, CharaModelControl.HeadDecoName);
            }
            if (body > 0)
            {
                MewkinContent.Body(list, body, costume);
                AddIcon(list, body, costume, CharaModelControl.BodyDecoName);
            }
        }
    }

    internal static void AddIcon(ContentList list, int number, ClayModel clothes, string part)
    {
        var path = CharaModel.GetIconPath(number);
        list.Add(path, () => Icons.Make(ContentList.NameOf(path), canvas => ClothesPicture.Draw(canvas, clothes, part)));
    }
}

/// <summary>What sits on the nose, by its numbers.</summary>
abstract class Accessories(params (int Number, ClayModel Model)[] things) : IContent
{
    public void Declare(ContentList list)
    {
        foreach (var (number, model) in things)
        {
            Outfits.AddIcon(list, number, model, "mesh_face");
            var path = CharaModel.GetTemplatePath(number);
            list.Add(path, () => MewkinContent.Tree(ContentList.NameOf(path), root =>
            {
                foreach (var (part, mesh) in Kiln.Fire(model))
                    Workshop.Add(part.Name, mesh, Workshop.Plain(), root);
            }));
        }
    }
}
