/*
 * Finds the features and popups that exist by reflection and compares them with what GameScene and
 * the skins list, then compares the skins with each other. The expected side comes from the
 * assembly, so a new class is checked without a change here.
 */
using Oskavel.Game.Features;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Scenes;

/// <summary>The game's lists are written by hand. These tests find the line that was forgotten.</summary>
public sealed class FeatureListTests : SamplePopupsFixture
{
    private IReadOnlyList<UISetConfiguration> Skins => World.Require<UIManager>().Config.SetConfigurations;

    [Fact]
    public void Every_feature_is_listed_once_in_the_scene() =>
        GameScene.Features.Select(feature => feature.GetType()).ShouldBe(ClassesOf<Feature>(), ignoreOrder: true);

    /// <summary>
    /// One skin is enough here; the next test compares the skins.
    /// </summary>
    [Fact]
    public void Every_popup_is_known_to_a_skin() =>
        ClassesOf<Popup>().Except(Skins.SelectMany(skin => skin.PopupPrefabs, (_, popup) => popup.Prototype.GetType()))
            .ShouldBeEmpty("a popup needs a line in the Popups of its feature");

    [Fact]
    public void Whatever_popup_one_skin_can_open_the_other_can_too()
    {
        // The order counts: the indexes below need both skins to be there.
        Skins.Select(skin => skin.UISetType).ShouldBe(Enum.GetValues<UISetTypes>());
        ViewsOf(Skins[1]).ShouldBe(ViewsOf(Skins[0]), ignoreOrder: true);

        static IEnumerable<Type> ViewsOf(UISetConfiguration skin) => skin.PopupPrefabs.Select(popup => popup.Prototype.GetViewType());
    }

    /// <summary>
    /// Compares by view type, since two popup classes can stand for the same view.
    /// </summary>
    [Fact]
    public void No_skin_has_two_forms_of_one_popup()
    {
        foreach (UISetConfiguration skin in Skins)
            skin.PopupPrefabs.Select(popup => popup.Prototype.GetViewType()).ShouldBeUnique($"{skin.UISetType}");
    }

    /// <summary>
    /// Abstract classes are left out, as no list could hold an instance of them.
    /// </summary>
    private static IEnumerable<Type> ClassesOf<T>() =>
        typeof(GameScene).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)));
}
