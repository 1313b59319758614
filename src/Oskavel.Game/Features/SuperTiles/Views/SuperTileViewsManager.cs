using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>
/// Gives every super tile its three views, and celebrates when one is finished. It also works while the feature is switched off,
/// since the super tiles of a saved level stay.
/// </summary>
public sealed class SuperTileViewsManager : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        SuperTilesManager manager = world.Require<SuperTilesManager>();
        UITextManager texts = world.Require<UITextManager>();

        manager.OnSuperTileCreatedAsObservable().Subscribe(AddViews).AddTo(_compositeDisposable);
        manager.OnRewardsAnnouncedAsObservable()
            .Subscribe(announced => texts.Show(SuperTileTextUIItem.Template, announced.Position, item => item.SetData(announced.Rewards)))
            .AddTo(_compositeDisposable);
        manager.SuperTileComplete.WhereNotNull()
            .Subscribe(superTile => Play(TileEffects.Fireworks, superTile.Model.GetCenterWorldPos()))
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private static void Play(ITemplate<PoolableFx> effect, Vector3 position) =>
        Pool.Instance.CreateObject(effect, Pool.Instance.Object, position, Vector3.Zero);

    private void AddViews(SuperTile superTile)
    {
        SceneObject root = superTile.Object;
        root.AddChild("Building view").Add(new SuperTileView(superTile.BiomeType, superTile.Config)).Init(superTile, _gridBehaviour);
        root.AddChild("Scheme view").Add(new SuperTileSchemeView(superTile));
        root.AddChild("Placing view").Add(new SuperTilePlacingView(superTile));

        // Only the model holds this subscription. A building that a saved level restores gets no flourish.
        superTile.Model.IsCompleted
            .Where(isCompleted => isCompleted && _gameManager.CreateMode.Value == CreateModes.Creating)
            .Subscribe(_ => Celebrate(superTile.Model));
    }

    private static void Celebrate(SuperTileModel model)
    {
        foreach (HexCoord hex in model.WorldArea)
            Play(TileEffects.BuildingRises, hex.WorldPosition());
    }
}
