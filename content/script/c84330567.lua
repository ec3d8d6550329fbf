-- Weepwater in Full Spate
local s = GetID()

function s.wouldSummon() return aux.LinkWould(CATEGORY_SPECIAL_SUMMON) end
function s.isSweptAlong(card) return aux.IsWeepwater(card) and (card:IsLocation(LOCATION_HAND) or card:IsFaceup()) end

function s.sweep(_, p)
  if not aux.NegateAndDestroy() then return end
  Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.isSweptAlong, LOCATION_HAND | LOCATION_ONFIELD, 0))
end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 92731385, function(m) return m:IsFusionSetCard(0x181) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, key = 1, condition = aux.AnswersOpponent(s.wouldSummon), operation = s.sweep}, aux.CountersAndDestroys()))
  aux.AddWeepwaterTrigger(c, {possible = aux.AND(aux.CameFromField, aux.CanSummonSelf)}, aux.SummonsItself())
end
