-- Veilthorn Boy on Stilts
local s, id = GetID()

function s.isStilt(card) return aux.IsVeilthorn(card) and not card:IsCode(id) and card:IsAbleToRemove() end

function s.enter(e, p)
  aux.SummonSelf()(e, p)
  aux.AllowOnlyXyz(p)
end

function s.grow(e, p)
  if Duel.Banish(Duel.Select(SELECT_BANISH, p, s.isStilt, LOCATION_DECK, 0)) == 0 then return end
  if e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_SET_LEVEL, 7, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(aux.IsFaceupVeilthorn, LOCATION_MZONE), operation = s.enter,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, category = CATEGORY_BANISH | CATEGORY_FROM_DECK, possible = aux.Exists(s.isStilt, LOCATION_DECK), operation = s.grow,
  })
end
