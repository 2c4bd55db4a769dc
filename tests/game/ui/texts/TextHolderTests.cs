/*
 * Checks how TextHolder loads, shares and drops sets of texts by category. The loader here only
 * records each request, and a test answers or fails it by its index, which makes the order of
 * events exact. A load works through its categories one at a time, joins requests already under
 * way and counts as a user of each category until it is unloaded.
 */
using Multilingual;
using Vorneth;

namespace Game.Tests.Ui.Texts;

public sealed class TextHolderTests
{
    /// <summary>Answers when the test says so.</summary>
    sealed class Loader : ITextSetLoader
    {
        /// <summary>
        /// The index of a request is also its name in the tests, counted over all categories.
        /// </summary>
        public readonly List<(Category Category, Action<TextSet>? Complete, Action<Exception>? Fail)> Asked = [];

        public void Load(Language language, Category category, Action<TextSet>? onComplete, Action<Exception>? onError)
            => Asked.Add((category, onComplete, onError));

        /// <summary>
        /// The only text has id 1 and names its category and request, such as "Game 1", so a test
        /// can see which answer it came from.
        /// </summary>
        public void Answer(int index) => Asked[index].Complete!(new TextSet([KeyValuePair.Create(1, $"{Asked[index].Category} {index}")]));
    }

    readonly Loader loader = new();

    public TextHolderTests()
    {
        _ = new World();
        // The holder is reached through a static property, so each test hands it a new loader of
        // its own.
        TextHolder.I.Initialize(loader, Language.Japanese);
    }

    [Fact]
    public void Categories_come_one_after_the_other_and_only_when_they_are_missing()
    {
        var done = new List<string>();
        TextHolder.I.Load([Category.Common, Category.Game], () => done.Add("both"));
        // The opposite order makes this call ask for Game at once, while the first still waits for
        // Common. Later each finds the other's category asked for or loaded, so two requests serve
        // both.
        TextHolder.I.Load([Category.Game, Category.Common], () => done.Add("joined"));
        Assert.Equal([Category.Common, Category.Game], loader.Asked.Select(a => a.Category));
        loader.Answer(0);
        // Common alone completes neither: the first call still needs Game, and so does the second.
        Assert.Empty(done);
        loader.Answer(1);
        Assert.Equal(["both", "joined"], done.Order());
        Assert.Equal(2, loader.Asked.Count);
        Assert.Equal("Game 1", TextHolder.I.Get(TextIdGame.Farm_All));
        Assert.Equal("Common 0", TextHolder.I.Get(Category.Common, 1));
        // The set is loaded but has no such id; in the next line the category itself was never
        // loaded. Both give null.
        Assert.Null(TextHolder.I.Get(TextIdGame.Farm_One));
        Assert.Null(TextHolder.I.Get(Category.Story, 1));
    }

    [Fact]
    public void Every_kind_of_id_is_called_after_its_category()
        => Assert.All(typeof(TextIdGame).Assembly.GetTypes().Where(
            static type => type.IsEnum && type.Name.StartsWith("TextId", StringComparison.Ordinal)),
            static type => Assert.True(Enum.TryParse<Category>(type.Name["TextId".Length..], out _), type.Name));

    [Fact]
    public void A_category_stays_as_long_as_one_of_its_users()
    {
        TextHolder.I.Load([Category.Game]);
        loader.Answer(0);
        // Already loaded, so no request is made, but the category now has two users and needs two
        // unloads.
        TextHolder.I.Load([Category.Game]);
        // Story was never loaded; naming it must not disturb the others.
        TextHolder.I.Unload([Category.Game, Category.Story]);
        Assert.True(TextHolder.I.IsLoaded(Category.Game));
        TextHolder.I.Unload([Category.Game]);
        Assert.False(TextHolder.I.IsLoaded(Category.Game));

        TextHolder.I.Load([Category.Game]);
        // Unloaded before the answer has come, so the late answer must not bring the category
        // back.
        TextHolder.I.Unload([Category.Game]);
        loader.Answer(1);
        Assert.False(TextHolder.I.IsLoaded(Category.Game));
    }

    [Fact]
    public void A_failure_is_told_to_everyone_and_can_be_tried_again()
    {
        var errors = new List<Exception>();
        // Game fails, so Common is never asked for, and the awaitable completes all the same
        // instead of throwing.
        var wait = TextHolder.I.LoadAwaitable([Category.Game, Category.Common], errors.Add);
        TextHolder.I.Load([Category.Game], () => Assert.Fail("it failed"), errors.Add);
        loader.Asked[0].Fail!(new IOException());
        Assert.Equal(2, errors.Count);
        Assert.True(wait.IsCompleted);
        TextHolder.I.Load([Category.Game]);
        // The failed request is not remembered: the new load made a second one, at index 1.
        loader.Answer(1);
        Assert.True(TextHolder.I.IsLoaded(Category.Game));
    }

    [Fact]
    public void Whoever_leaves_after_a_failure_or_too_early_takes_nothing_from_others()
    {
        TextHolder.I.Load([Category.Game, Category.Common], onError: _ => { });
        loader.Asked[0].Fail!(new IOException());
        TextHolder.I.Load([Category.Game, Category.Common]);
        loader.Answer(1);
        loader.Answer(2);
        // This unload belongs to the first caller, whose load failed and who therefore holds
        // nothing. The second caller's hold on both must survive.
        TextHolder.I.Unload([Category.Game, Category.Common]);
        Assert.True(TextHolder.I.IsLoaded(Category.Game) && TextHolder.I.IsLoaded(Category.Common));

        TextHolder.I.Load([Category.News, Category.Story]);
        TextHolder.I.Unload([Category.News, Category.Story]);
        // News was given up while loading, so its answer is dropped and Story is not asked for:
        // the count stays at four.
        loader.Answer(3);
        Assert.Equal(4, loader.Asked.Count);
        Assert.False(TextHolder.I.IsLoaded(Category.News));
    }

    [Fact]
    public void Another_language_replaces_what_is_loaded()
    {
        var done = false;
        TextHolder.I.Load([Category.Game]);
        loader.Answer(0);
        // Even the same language loads everything anew. The old text stays readable until the new
        // answer replaces it.
        TextHolder.I.ChangeLanguage(Language.Japanese, () => done = true);
        Assert.Equal("Game 0", TextHolder.I.Get(Category.Game, 1));
        loader.Answer(1);
        Assert.True(done);
        Assert.Equal("Game 1", TextHolder.I.Get(Category.Game, 1));
    }
}
