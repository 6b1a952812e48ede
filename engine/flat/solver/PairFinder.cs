namespace Engine;

/// <summary>Finds which loose balls touch each other.</summary>
internal sealed class PairFinder(LooseBodies loose, ContactList contacts)
{
    public void Find()
    {
        var balls = loose.Balls;
        for (int i = 0; i < balls.Length; i++)
        {
            ref readonly var one = ref balls[i];
            float right = one.Place.X + one.Radius + ContactList.Near;
            for (int k = i + 1; k < balls.Length && balls[k].Place.X - balls[k].Radius <= right; k++)
            {
                ref readonly var other = ref balls[k];
                var way = one.Place - other.Place;
                float reach = one.Radius + other.Radius;
                float distance = way.LengthSquared();
                if (distance > (reach + ContactList.Near) * (reach + ContactList.Near) || one.Mover == other.Mover)
                    continue;
                distance = MathF.Sqrt(distance);
                // Drops that are poured out at one point must go somewhere, each its own way.
                var normal = distance > 1e-5f ? way / distance : new Vector2(MathF.Cos(k), MathF.Sin(k));
                contacts.Add(one, other, normal, distance - reach);
            }
        }
    }
}
