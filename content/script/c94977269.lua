-- Gloamrig Turnstile
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionSetCard(0x9D) end, function(m) return m:IsAttribute(ATTRIBUTE_DARK) end)
  c:EnableReviveLimit()
  local passedIn = {}
  c:RegisterEffect(Effect.Watcher{event = EVENT_LEFT_FIELD, operation = function() passedIn = {} end})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED,
    filter = function(m) return m ~= c end,
    operation = function(e) passedIn[e:GetEventCards():First():GetReasonPlayer()] = Duel.GetTurn() end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 1},
    filter = function(m) return passedIn[m:GetControler()] == Duel.GetTurn() end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE,
  }, aux.Recovers(function(card) return not card:IsMonster() and card:IsSetCard(0x9D) end)))
end
