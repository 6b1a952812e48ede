using Kvor.Services;

namespace Kvor.Gui;

/// <summary>Templates show the plumber in his first clothes. Here whoever the player has chosen takes his place, and his pet that of the template's.</summary>
internal static class PlayersFigure
{
    extension(SceneObject place)
    {
        /// <summary>Whoever stood there goes; his place, size and movements stay.</summary>
        public SceneObject GiveTo(SceneObject? template)
        {
            if (template is null)
                return place;
            var old = place.Transform;
            var figure = template.Copy(old.Parent);
            figure.Name = place.Name;
            (figure.Transform.LocalPosition, figure.Transform.LocalRotation, figure.Transform.LocalScale) = (old.LocalPosition, old.LocalRotation, old.LocalScale);
            if (place.Get<Animator>() is { Controller: { } moves })
                (figure.Get<Animator>() ?? figure.Add<Animator>()).Controller = moves;
            figure.SetLayerBelow(place.Layer);
            place.DestroyNow();
            return figure;
        }

        /// <summary>With empty hands.</summary>
        public SceneObject GiveToPlumber(IAssetServices assets, IPlayerDataService player)
        {
            var figure = place.GiveTo(assets.PlumberSkinAssetService.MetaPlumberSkinType(player.Skins.PlumberSkin));
            figure.GetBelow<HammerHandler>(evenInactive: true)?.SetEmptyHanded();
            return figure;
        }
    }
}
