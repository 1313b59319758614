/*
 * Checks the dependencies between namespaces and assemblies without running the game. The engine
 * and game assemblies are loaded once into a shared model, and each theory row names a layer and
 * the namespaces it must not depend on. A separate test reads the assemblies' own reference lists.
 */
using ArchUnitNET.Domain;
using ArchUnitNET.Loader;
using ArchUnitNET.xUnitV3;
using Oskavel.Engine.App;
using static ArchUnitNET.Fluent.ArchRuleDefinition;

namespace Oskavel.Game.Tests;

/// <summary>Which part of the code may use which, as docs/architecture.md draws it.</summary>
public sealed class LayerTests
{
    private static readonly Architecture Code =
        new ArchLoader().LoadAssemblies(typeof(Runtime).Assembly, typeof(OskavelGame).Assembly).Build();

    /// <summary>Both are patterns of namespaces, and include the namespaces below.</summary>
    [Theory]
    [InlineData(@"Oskavel\.Game\.Board", @"Oskavel\.Game\.(Art|Ui\.Screens)")]
    [InlineData(@"Oskavel\.Game\.Core", @"Oskavel\.Game\.(Art|Ui)")]
    [InlineData(@"Oskavel\.Game\.Generation", @"Oskavel\.Game\.(Art|Ui\.Screens)")]
    [InlineData(@"Oskavel\.Game\.Art", @"Oskavel\.Game\.Ui")]
    [InlineData(@"Oskavel\.Game\.Ui\.Framework", @"Oskavel\.Game\.Ui\.Screens")]
    [InlineData(@"Oskavel\.Game\.(?!Scenes)\w+", @"Oskavel\.Game\.Scenes")]
    public void A_layer_does_not_use_those_above_it(string layer, string above) =>
        Types().That().ResideInNamespaceMatching(WithAllBelow(layer))
            .Should().NotDependOnAny(Types().That().ResideInNamespaceMatching(WithAllBelow(above)))
            .Check(Code);

    /// <summary>
    /// GetReferencedAssemblies lists direct references, so a driver reached through another library
    /// does not show here.
    /// </summary>
    [Fact]
    public void Engine_and_game_use_no_window_and_no_graphics_driver() =>
        new[] { typeof(Runtime), typeof(OskavelGame) }
            .SelectMany(type => type.Assembly.GetReferencedAssemblies(), (_, used) => used.Name!)
            .ShouldNotContain(name => name.Contains("SDL") || name.StartsWith("Silk."));

    /// <summary>
    /// The ending stops a name from matching a longer one: Oskavel.Game.Art covers Art.X but not
    /// Artist. Alternatives in a pattern need their own parentheses, or the anchors would bind to
    /// one of them alone.
    /// </summary>
    private static string WithAllBelow(string pattern) => $@"^{pattern}(\.|$)";
}
