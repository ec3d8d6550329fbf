-- Specterline, Pulled Taut
local s, id = GetID()

local POND = 2819435

function s.isSparePond(card) return card:IsCode(POND) and card:IsSSetable() end
function s.isOpenPond(card) return card:IsCode(POND) and card:IsFaceup() end
function s.canDive(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_WATER) and m:IsAbleToRemove() and not m:IsToken() end

function s.cast(_, p)
  local ponds = Duel.Find(s.isSparePond, p, LOCATION_HAND | LOCATION_GRAVE)
  if #ponds > 0 and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then Duel.PlaceSpell(Duel.SelectFrom(p, ponds, 1, 1, SELECT_TO_FIELD):First()) end
end

function s.strike(_, p)
  local own = Duel.Find(aux.FoeOf, p, LOCATION_MZONE):First()
  if own and own:IsFaceup() and own:IsLevelAbove(5) and Duel.Has(s.isOpenPond, p, LOCATION_SZONE) then Duel.Destroy(aux.FoeOf(own)) end
end

s.dive = {
  can = aux.Exists(s.canDive, LOCATION_MZONE),
  act = function(_, p) aux.BanishUntil(p, Duel.Select(SELECT_BANISH, p, s.canDive, LOCATION_MZONE, 0)) end,
}

function s.shelter(_, p)
  Duel.RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, targetRange = {LOCATION_SPELLTRAP, 0}, filter = Card.IsFaceup, reset = RESET_PHASE + PHASE_END,
  }, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 2, category = CATEGORY_FROM_GRAVE, operation = s.cast})
  c:RegisterEffect(Effect.Watcher{event = EVENT_DAMAGE_STEP_BEGINS, any = true, operation = s.strike})
  c:RegisterEffect(Effect.Quick{desc = 1, count = 1, cost = s.dive, operation = s.shelter})
end
