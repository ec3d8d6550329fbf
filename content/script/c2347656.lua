-- Mazegild Dowager of the Inner Room
local s, id = GetID()

function s.destroy(_, p)
  local hand, field = Duel.GetCards(p, 0, LOCATION_HAND), Duel.GetCards(p, 0, LOCATION_ONFIELD)
  if #field > 0 and (#hand == 0 or Duel.SelectOption(p, aux.Stringid(id, 3), aux.Stringid(id, 4)) == 2) then
    Duel.Destroy(Duel.SelectFrom(p, field, 1, 1, SELECT_DESTROY))
  elseif #hand > 0 then
    Duel.Destroy(Duel.PickAtRandom(p, hand, 1))
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_FROM_GRAVE, target = aux.Target(aux.CanSet(aux.IsNormalTrap), LOCATION_GRAVE, 0, 1, 1, SELECT_SET),
    operation = function(e) for trap in e:GetTargets():Each() do Duel.SetSpell(trap) end end,
  })
  aux.AddMazegildTrigger(c, {
    desc = 1, key = 2, category = CATEGORY_DESTROY, possible = aux.Exists(nil, 0, LOCATION_HAND | LOCATION_ONFIELD), operation = s.destroy,
  })
end
