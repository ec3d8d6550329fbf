-- Chandler's Great Taper
local s = GetID()

function s.isMaterial(m) return m:IsRace(RACE_FIEND) and m:IsAttribute(ATTRIBUTE_LIGHT) end
function s.isSnuffer(m) return m:IsCode(2463794) end
function s.returnSnuffer(_, p) Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, s.isSnuffer, LOCATION_GRAVE, 0), SEQ_DECKSHUFFLE) end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, s.isMaterial, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = -500, targetRange = {0, LOCATION_MZONE}})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, category = CATEGORY_TO_GRAVE, cost = s.returnSnuffer,
    target = aux.Target(Card.IsFaceup, 0, LOCATION_ONFIELD, 1, 1, SELECT_TO_GRAVE), operation = function(e) Duel.SendToGrave(e:GetTargets()) end,
  })
end
