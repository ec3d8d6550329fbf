-- Korvath in White
local s, id = GetID()

function s.isInMiddle(m) return m:GetSequence() == 2 or m:GetSequence() >= 5 end
function s.bothHaveRoom(e, p) return aux.HasZone(e, p) and aux.HasZone(e, 1 - p) end

function s.seatGuests(e, p)
  local guests = e:GetTargets()
  if #guests < 2 or not s.bothHaveRoom(e, p) then return end
  local own = Duel.SelectFrom(p, guests, 1, 1, aux.Stringid(id, 1))
  Duel.SpecialSummon(own, p)
  Duel.SpecialSummon(guests:Without(own), 1 - p)
end

function s.canReturn(e, p)
  return Duel.Has(s.isInMiddle, p, LOCATION_MZONE) and Duel.Has(s.isInMiddle, p, 0, LOCATION_MZONE)
    and Duel.Suppose(Duel.Find(s.isInMiddle, p, LOCATION_MZONE, LOCATION_MZONE), LOCATION_GRAVE, aux.CanSummonSelf, e, p)
end

function s.comeBack(e, p)
  if Duel.SendToGrave(Duel.Find(s.isInMiddle, p, LOCATION_MZONE, LOCATION_MZONE)) > 0 then aux.SummonSelf()(e, p) end
end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 68468459, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT) and m:IsRace(RACE_SPELL_CASTER) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_MATERIAL, range = LOCATION_MZONE | LOCATION_GRAVE | LOCATION_REMOVED})
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, condition = function(_, p) return Duel.GetTurnPlayer() ~= p end,
    target = aux.Target(aux.CanSummon(Card.IsMonster), LOCATION_GRAVE, LOCATION_GRAVE, 2, 2, SELECT_SPECIAL_SUMMON),
    possible = s.bothHaveRoom, operation = s.seatGuests,
  })
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 2, count = 1, key = 2, category = CATEGORY_TO_GRAVE | CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    possible = s.canReturn, operation = s.comeBack,
  })
end
