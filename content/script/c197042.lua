-- Cloisteria Last Offices
local s, id = GetID()

local summon = aux.MaterialSummon{kind = REASON_XYZ, monster = aux.IsCloisteria}

function s.condition(_, p)
  local monsters = Duel.GetCards(p, LOCATION_MZONE, 0)
  return #monsters > 0 and monsters:All(aux.IsFaceupCloisteria)
end

function s.operation(e, p)
  if Duel.Banish(e:GetTargets()) == 0 then return end
  local others = Duel.Find(Card.IsAbleToRemove, p, 0, LOCATION_ONFIELD)
  local hasXyz = Duel.Find(Card.IsFaceup, p, LOCATION_MZONE):Any(Card.IsType, TYPE_XYZ)
  local choice = aux.SelectEffect(p, {summon.can(e, p), aux.Stringid(id, 0)}, {hasXyz and #others > 0, aux.Stringid(id, 1)}, {true, aux.Stringid(id, 2)})
  if choice == 1 then
    summon.act(e, p)
  elseif choice == 2 then
    Duel.Banish(Duel.SelectFrom(p, others, 1, 1, SELECT_BANISH))
  else
    Duel.Recover(p, 800)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    desc = 3, count = 1, key = 1, cost = aux.PayLife(800), condition = s.condition, operation = s.operation, also = CATEGORY_SPECIAL_SUMMON,
  }, aux.Banishes(nil, 0, LOCATION_ONFIELD | LOCATION_GRAVE)))
end
