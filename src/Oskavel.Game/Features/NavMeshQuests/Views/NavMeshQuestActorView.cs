/*
 * Shows one of two models of a traveller, chosen in each frame by whether its agent has a path.
 * TemplateOf puts the view and the actor on the same root, and OnStart builds both models from the
 * art of the session's biome.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Art;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.NavMeshQuests.Views;

/// <summary>Shows the actor on its object as it looks in the level's biome, at rest or under way.</summary>
public sealed class NavMeshQuestActorView : Component
{
    private const float Size = 1.35f;

    /// <summary>In degrees. The player first sees it from the side.</summary>
    private const float HeadingAtStart = 110;

    private NavMeshQuestActor _actor = null!;
    private SceneObject? _atRest;
    private SceneObject? _underWay;

    public static ITemplate<NavMeshQuestActor> TemplateOf(string name) => new Template<NavMeshQuestActor>(name, static root =>
    {
        // The view is added before the actor, which it looks up only in OnStart.
        root.Add<NavMeshQuestActorView>();
        return NavMeshQuestActor.AddTo(root);
    });

    protected override void OnStart()
    {
        _actor = Require<NavMeshQuestActor>();
        // Without a session or art both models stay null, and OnFrame then switches nothing.
        if (Runtime.Current.World.Require<GameManager>().Session.Value is not { } session || BiomeArt.Of(session.Biome.Value) is not { } art)
            return;

        Object.LocalEuler = new Vector3(0, HeadingAtStart, 0);
        // The models hang on a child, so the growth below leaves the scale of the actor's own
        // object alone.
        SceneObject look = Object.AddChild("Look");
        _atRest = art.Journeys.AddTraveller(look, _actor.CoverType, isUnderWay: false);
        _underWay = art.Journeys.AddTraveller(look, _actor.CoverType, isUnderWay: true);
        look.LocalScale = new Vector3(0.1f);
        look.ScaleTo(Size, 0.4f).Ease(Ease.OutBack);
    }

    protected override void OnFrame()
    {
        bool isUnderWay = _actor.NavMeshAgent.HasPath;
        _atRest?.SetActive(!isUnderWay);
        _underWay?.SetActive(isUnderWay);
    }
}
