/*
 * Registers for each temper a stand model, a template that holds it, and a picture drawn from that
 * same model, under the paths UIMewkinManekin gives for the temper's number.
 */
using Authoring.Art;
using Authoring.Clay;
using Authoring.Models;

namespace Authoring;

/// <summary>In shops, a Mewkin stands on what suits its temper.</summary>
sealed class TemperStands : IContent
{
    const int Tempers = 6;

    public void Declare(ContentList list)
    {
        // Runs from 1 through 6, so model and paths get the same number and none gets 0.
        for (var temper = 1; temper <= Tempers; temper++)
        {
            var model = list.Model(new TemperStand(temper));
            var stand = UIMewkinManekin.GetBasePath(temper);
            var picture = UIMewkinManekin.GetBaseImagePath(temper);
            list.Add(stand, () =>
            {
                var root = SceneObject.Draft(ContentList.NameOf(stand));
                Workshop.Place(ContentBuild.Get<Template>(model), root.Transform);
                return Template.From(root);
            });
            list.Add(
                picture,
                () => Icons.Make(ContentList.NameOf(picture), canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(model))));
        }
    }
}
