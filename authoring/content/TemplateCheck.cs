/*
 * Walks a template's objects from the root down and throws at the first thing that is missing. Run
 * refuses a root that is no draft, then Check goes through the components of each object, hands
 * them to the checks for their kind, and calls itself for the children. Which fields must be set
 * is found by reflection in PartsOf and kept by type in Known. The exceptions name the object by
 * its path but carry no source line, which ContentException.From can add.
 */
using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Reflection;
using Authoring.Behaviours;
using Engine.Animation;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring;

/// <summary>
/// Refuses a template that would fail in the game: with a part missing that a component counts on, a text that the font
/// can't write, or a motion of something that isn't there. A component counts on each saved field whose type does not
/// allow null.
/// </summary>
static class TemplateCheck
{
    /// <summary>
    /// A field that must not be null. With IsRecord set, CheckFields also looks into the value it
    /// holds.
    /// </summary>
    sealed record Part(FieldInfo Field, bool IsRecord);

    static readonly ConcurrentDictionary<Type, ImmutableArray<Part>> Known = new();

    public static void Run(Template template)
    {
        // What the hooks of living objects do is no part of what the content build compares, see CodeType.
        if (!template.Root.IsDraft)
            throw new InvalidOperationException($"'{template.Name}' has lived already: content begins with SceneObject.Draft");
        Check(template.Root, template.Root.Name);
    }

    /// <summary>
    /// The path grows with each step down, as in "Root/Panel/Title", and serves only the messages.
    /// </summary>
    static void Check(SceneObject owner, string path)
    {
        foreach (var component in owner.Components)
        {
            CheckFields(component, $"{component.GetType().Name} of '{path}'", "");
            if (component is DecoPlayable plaything)
                StageCheck.Run(plaything, [plaything.conductorAI, .. plaything.slotInfos.Select(static slot => slot.AI)]);
            if (component is Label label)
                CheckGlyphs(label, path);
            if (component is Animator { Controller: { } controller })
                CheckJoints(controller, owner, path);
            if (component is ITweenAnimationPlayer player)
                CheckTargets(player, path);
        }
        foreach (var child in owner.Transform.Children)
            Check(child.Owner, $"{path}/{child.Owner.Name}");
    }

    /// <summary>
    /// Works on the holder's runtime type, so fields that a derived class adds count too. For a
    /// record it calls itself with the name so far: a null "icon" inside "slot" is reported as
    /// "slot.icon".
    /// </summary>
    static void CheckFields(object holder, string whose, string within)
    {
        foreach (var (field, isRecord) in Known.GetOrAdd(holder.GetType(), PartsOf))
        {
            var name = within + NameOf(field);
            if (field.GetValue(holder) is not { } value)
                throw new InvalidOperationException(
                    $"{whose} needs its {name}: set it to a {field.FieldType.Name} where the screen is put together");
            if (isRecord)
                CheckFields(value, whose, name + ".");
        }
    }

    static void CheckGlyphs(Label label, string path)
    {
        // Only the label's own weight is asked, since another weight may cover other characters.
        // The code point has at least four digits: é gives U+00E9.
        foreach (var missing in Glyphs.MissingFor(label.Text, label.Style.Weight))
            throw new InvalidOperationException(
                $"the font has no '{missing}' (U+{missing.Value:X4}), which '{path}' writes in \"{label.Text}\"");
    }

    static void CheckJoints(AnimationController controller, SceneObject owner, string path)
    {
        foreach (var clip in controller.Clips)
            foreach (var joint in clip.Paths)
                if (joint != "" && (joint.Contains('/') ? owner.FindPath(joint) : owner.FindByName(joint)) is null)
                    throw new InvalidOperationException($"the clip '{clip.Name}' moves '{joint}', but nothing below '{path}' is called so");
    }

    static void CheckTargets(ITweenAnimationPlayer player, string path)
    {
        // Tags are gathered from the player's Root, which need not be the object that holds the
        // player. Inactive objects count, so a motion may target something that is still hidden.
        var tags = player.Root.Owner.FindAll<TweenTargetTag>(inactive: true).ConvertAll(static mark => mark.tagName);
        // Other kinds of data are skipped, and so are tweens with an empty tag.
        foreach (var sequence in player.Data.OfType<TweenDataSequence>())
            foreach (var tween in sequence.Tweens)
                if (tween.TargetTag is not "" and var tag && !tags.Contains(tag))
                    throw new InvalidOperationException(
                        $"the motion '{sequence.Name}' of '{path}' moves what is tagged \"{tag}\", but nothing there is: call .Tag(\"{tag}\") on the object that is to move");
    }

    static ImmutableArray<Part> PartsOf(Type type)
    {
        var parts = ImmutableArray.CreateBuilder<Part>();
        // This context isn't thread-safe, and several threads may fill Known at once, so each call
        // makes its own.
        var nullability = new NullabilityInfoContext();
        // Goes up class by class, because reflection doesn't return a base class's private fields
        // when asked for those of a derived one. Component and object end the walk; their own
        // fields aren't checked.
        for (var at = type; at is not null && at != typeof(Component) && at != typeof(object); at = at.BaseType)
            foreach (var field in at.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                // Public fields are saved unless marked NotSaved, all others only when marked
                // Saved.
                var isSaved = field.IsPublic ? !field.IsDefined(typeof(NotSavedAttribute)) : field.IsDefined(typeof(SavedAttribute));
                var isPart = field.FieldType.IsAssignableTo(typeof(Component)) || field.FieldType.IsAssignableTo(typeof(Asset))
                    || field.FieldType == typeof(SceneObject);
                // Generic types are left out, so a List is neither demanded nor searched for empty
                // elements.
                var isRecord = field.FieldType is { IsClass: true, IsGenericType: false }
                    && field.FieldType.IsDefined(typeof(SerializableAttribute)) && field.FieldType != typeof(string);
                // Code compiled without nullable annotations reads as Unknown, not NotNull, and so
                // asks for nothing.
                if (isSaved && (isPart || isRecord) && nullability.Create(field).ReadState == NullabilityState.NotNull)
                    parts.Add(new Part(field, isRecord));
            }
        return parts.ToImmutable();
    }

    /// <summary>An auto-property's field is known by the property's name.</summary>
    static string NameOf(FieldInfo field) => field.Name is ['<', ..] ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
}
